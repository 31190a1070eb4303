/** What the trade screen shows for what is typed. */
import type { Langue, Modele } from '../../data/schema';
import { LIBELLES_METIER_COURTS, t } from '../../core/texts/textes';
import { texte } from '../../engine/formulas/format';
import {
  motsDe,
  rechercherDansDescription,
  rechercherMetier,
} from '../../engine/interview/recherche';
import { MODELES } from '../../engine/interview/modeles';

export interface MetiersProposes {
  readonly recherche: 'aucune' | 'trouvee' | 'vaine';
  /** Shown large, above the others. */
  readonly proposition: Modele | undefined;
  readonly liste: readonly Modele[];
}

const LETTRES_MIN = 3;

/** In the order of their labels. */
const TOUS: readonly Modele[] = Object.keys(LIBELLES_METIER_COURTS).flatMap((id) =>
  MODELES.filter((modele) => modele.id === id),
);

/** They name no trade, or all of them. "Les" would find "meubles". */
const MOTS_VIDES: ReadonlySet<string> = new Set(
  [
    'les des une mon ton son mes tes ses nos vos ces nous vous moi toi qui que quoi',
    'aux avec chez dans par pas pour sur tout tous toute est sont suis',
    'fais fait faire vais veux voudrais aimerais travail travaille',
    'vends vend vendre vente revends achete acheter',
  ].flatMap((ligne) => ligne.split(' ')),
);

export function metiersProposes(saisie: string): MetiersProposes {
  if (saisie.trim().length < LETTRES_MIN) {
    return { recherche: 'aucune', proposition: TOUS[0], liste: TOUS };
  }
  const trouves = chercher(saisie);
  return trouves.length > 0
    ? { recherche: 'trouvee', proposition: trouves[0], liste: trouves }
    : { recherche: 'vaine', proposition: undefined, liste: TOUS };
}

function chercher(saisie: string): readonly Modele[] {
  const mots = motsDe(saisie).filter((mot) => !MOTS_VIDES.has(mot));
  const trouves = chercherMots(mots);
  return trouves.length > 0 ? trouves : chercherMots(mots.map(auSingulier));
}

function chercherMots(mots: readonly string[]): readonly Modele[] {
  const recherche = mots.join(' ');
  const trouves = rechercherMetier(MODELES, recherche);
  return trouves.length > 0 ? trouves : rechercherDansDescription(MODELES, recherche);
}

const auSingulier = (mot: string) => mot.replace(/[sx]$/, '');

/** The short label, which so far there is in French only, or the trade's name. */
export function libelleMetier({ id, nom }: Modele, langue: Langue): string {
  const court = LIBELLES_METIER_COURTS[id];
  return court && (langue === 'fr' || court[langue]) ? t(langue, court) : texte(nom, langue);
}
