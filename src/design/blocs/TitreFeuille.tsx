import { TexteTitre } from '../kit/TexteTitre';

/** The title of a bottom sheet that asks for something. */
export function TitreFeuille({ texte }: { readonly texte: string }) {
  return (
    <TexteTitre role="heading" variante="titreSection">
      {texte}
    </TexteTitre>
  );
}
