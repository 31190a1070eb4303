import { printToFileAsync } from 'expo-print';

/** In points; without it the phone prints on American paper. */
const A4 = { width: 595, height: 842 };

/** Prints an HTML text to a PDF file in the cache folder, and gives its address. */
export async function imprimerPdf(html: string): Promise<string> {
  // By default the paper's letters grow with those of her phone.
  const { uri } = await printToFileAsync({ html, ...A4, textZoom: 100 });
  return uri;
}
