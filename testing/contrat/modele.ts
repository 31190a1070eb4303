/** Everything that a trade template must hold, whatever the trade. */
import type { Modele } from '../../src/data/schema';
import { REGLES_CALCULS } from './calculs';
import { REGLES_DOSSIER } from './dossier';
import { REGLES_ENTRETIEN } from './entretien';
import { REGLES_FORMULES } from './formules';
import { REGLES_HYPOTHESES } from './hypotheses';
import { ecarts, type Regle } from './regle';
import { REGLES_TEXTES } from './textes';

/** From a small shop's fewest to the largest trade's most: a line forgotten or doubled shows here. */
const TAILLES: Readonly<Record<string, readonly [min: number, max: number]>> = {
  mots_cles: [7, 14],
  entretien: [22, 24],
  variables_calculees: [18, 27],
  regles_coherence: [12, 12],
  risques_types: [8, 9],
  pieces_justificatives: [10, 14],
};

const tailles: Regle = function* (modele) {
  for (const [cle, [min, max]] of Object.entries(TAILLES)) {
    const { length } = modele[cle as keyof Modele] as readonly unknown[];
    if (length < min || length > max) yield `${cle} : ${length} entries, not ${min} to ${max}`;
  }
};

const entete: Regle = function* (modele) {
  yield* ecarts('template', modele, {
    $schema: './schema.json',
    version_schema: '1.1',
    version_modele: '0.1.2',
  });
  yield* ecarts('devise', modele.devise, {
    devise_stockage: 'USD',
    devises_affichage: ['USD', 'CDF'],
    parametre_taux_change: 'taux_usd_cdf',
  });
  if (![50, 500].includes(modele.devise.arrondi_cdf ?? 0)) yield 'devise › arrondi_cdf : 50 or 500';
};

/** What people type to find the trade: its keywords alone would rank it too low. */
const MOTS_DU_NOM: Readonly<Record<string, readonly string[]>> = {
  atelier_couture: ['couture'],
  boulangerie: ['boulangerie'],
  pisciculture: ['élevage'],
  poulets_chair: ['élevage'],
  savonnerie: ['savon'],
  transformation_manioc: ['manioc', 'farine', 'fufu', 'chikwangue'],
};

const nom: Regle = function* ({ id, nom }) {
  for (const mot of MOTS_DU_NOM[id] ?? []) {
    if (!nom.fr.toLowerCase().includes(mot)) yield `nom : "${mot}" is missing`;
  }
};

const REGLES: readonly Regle[] = [
  entete,
  tailles,
  nom,
  ...REGLES_ENTRETIEN,
  ...REGLES_CALCULS,
  ...REGLES_FORMULES,
  ...REGLES_HYPOTHESES,
  ...REGLES_DOSSIER,
  ...REGLES_TEXTES,
];

/** What is wrong with a template: one line a fault, from the template down to the place. */
export function fautesDe(modele: Modele): readonly string[] {
  return REGLES.flatMap((regle) => [...regle(modele)]).map((faute) => `${modele.id} › ${faute}`);
}
