/** A project's name is told by voice, so it comes inside a sentence. */

/** "Mon projet", "Ma petite boulangerie,", "L'atelier": what may stand before the announcement itself. */
const OUVERTURE = String.raw`(?:(?:(?:mon|ma|mes|notre|nos|le|la|les)\s+|l['’])[\p{L}'’ -]{1,40}?,?\s+)?`;
const S_APPELLE = String.raw`(?:s['’]appell(?:e|era|ent|eront)|v(?:a|ont)\s+s['’]appeler)`;
const ANNONCES = [
  S_APPELLE,
  String.raw`se\s+nomme(?:ra)?`,
  String.raw`(?:ils?|elles?|ça|ca)\s+${S_APPELLE}`,
  // The help asks for the name that she would like to give.
  String.raw`(?:j['’]aimerais|je\s+(?:vais|veux|voudrais)|on\s+va|nous\s+allons)\s+l['’]appeler`,
  String.raw`(?:je|on|nous)\s+l(?:['’]|es\s+)(?:appelle|appelons|(?:ai|a|avons)\s+appelée?s?)`,
  String.raw`porte(?:ra)?\s+le\s+nom(?:\s+de)?`,
  // "C'est Bon" is a shop's own name.
  String.raw`c['’]est(?=\s+(?:chez\s|[«"“]))`,
  String.raw`(?:(?:le|son)\s+)?nom(?: de [\p{L}' -]{1,30}?)?\s*,?\s*(?:c['’]est|est|sera)\s*:?`,
];
const HESITATION = String.raw`(?:(?:bonjour|alors|euh|bon|oui)\s*,?\s+)*`;
const PHRASE = new RegExp(`^${HESITATION}${OUVERTURE}(?:${ANNONCES.join('|')})\\s+(.+)$`, 'isu');

/** "Mon projet s'appelle Boulangerie Espoir." gives "Boulangerie Espoir". May be empty. */
export function nomSeul(dit: string): string {
  const phrase = dit.trim().replace(/[.!…\s]+$/, '');
  const nom = PHRASE.exec(phrase)?.[1]?.trim() ?? phrase;
  return sansGuillemets(nom);
}

/** Those around the whole name, one of them forgotten or not: "Boutique « Le Bon Coin »" keeps its own. */
function sansGuillemets(nom: string): string {
  return nom.replace(/^[«"“]\s*(?=[^»"”]*[»"”]?$)/, '').replace(/^([^«"“]*?)\s*[»"”]$/, '$1');
}
