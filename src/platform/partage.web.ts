/*
 * Saves the file by clicking a link that is never added to the page, named after the decoded end
 * of its address.
 */
import { fichiers } from './fichiers';
import type * as Telephone from './partage';

/** A download counts as handed over. */
export const partager: typeof Telephone.partager = async (uri) => {
  const lien = document.createElement('a');
  lien.href = await fichiers.uriAffichable(uri);
  lien.download = decodeURIComponent(uri.slice(uri.lastIndexOf('/') + 1));
  lien.click();
  return true;
};
