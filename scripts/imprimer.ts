/**
 * Prints the plan of a trade, or its dossier for an offer, to HTML and PDF, to look at.
 *
 *   npx tsx scripts/imprimer.ts boulangerie 2 [vide|moitie|complet|a_credit] [project name]
 *   npx tsx scripts/imprimer.ts boulangerie pret_equipement [vide|moitie|complet|a_credit] [project name]
 *
 * An offer is one of the local server's, by its id. "a_credit" is told by someone who sells on credit.
 * The files go to the folder of the setting SORTIE, else to the machine's temporary one.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { imprimer } from '../server/impression';
import { OFFRES } from '../server/offres';
import type { Modele, Valeur } from '../src/data/schema';
import type { Offre } from '../src/data/schema-offre';
import { lieuDuProjet } from '../src/core/projects/lieuDuProjet';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { pieceEssai } from '../testing/pieceEssai';
import { genererDossierOffre } from '../src/engine/plan/dossierOffre';
import { MODELES } from '../src/engine/interview/modeles';
import { estNiveau, niveauMinimumOffre, type Niveau } from '../src/engine/interview/niveaux';
import { genererPlan } from '../src/engine/plan/plan';
import { nomSeul } from '../src/engine/formulas/nomSeul';
import type { Params, Reponses } from '../src/engine/formulas/reponses';
import { htmlDocument } from '../src/print/htmlDocument';
import { htmlDossierPme } from '../src/print/offer/htmlDossierPme';
import { ENTREPRENEUR, entretienEntrepreneuse } from './entrepreneuse';

const TAUX = 2800;
/**
 * A fixed day keeps samples printed on different dates comparable.
 */
const JOUR = '2026-03-05';
const PARAMS: Params = { taux_usd_cdf: TAUX, ville: 'Kinshasa', date_jour: JOUR };

/** How much of the interview is answered, and by whom. */
const REPONSES = {
  vide: { part: 0 },
  moitie: { part: 0.5 },
  complet: { part: 1 },
  a_credit: { part: 1, dites: ENTREPRENEUR },
} as const;

/**
 * Sample papers, handed over as soon as any of the interview is answered; "vide" goes without
 * them.
 */
const PIECES = [
  pieceEssai(1, 'lieu'),
  pieceEssai(2, 'identite'),
  pieceEssai(3, 'cahier_caisse', {
    cibles: [
      { questionId: null, sousQuestionId: null, element: null, variables: ['pains_par_jour'] },
    ],
  }),
  pieceEssai(4, 'devis', { format: 'application/pdf', origine: 'fichier', priseLe: null }),
];

function repondre(
  { modele, part, dites }: Sujet,
  niveau: Niveau,
): { readonly reponses: Reponses; readonly params: Params } {
  const etapes = entretienEntrepreneuse(modele, PARAMS, niveau, dites);
  // Each step holds the answers given so far, so one step is enough. With 21 steps, a part of 0.5
  // rounds 10.5 to 11 and takes index 10; a part of 1 takes the last step. A part of 0 asks for
  // index -1, which gives undefined and so no answers at all.
  const { reponses = {} } = etapes[Math.round(etapes.length * part) - 1] ?? {};
  // The town is worked out from the chosen step's answers, so a half-told interview may give
  // another town than a complete one.
  return { reponses, params: { ...PARAMS, ville: lieuDuProjet(reponses, PARAMS.ville) } };
}

/**
 * `part` runs from 0 to 1, `dites` holds set answers for the interview, and `nom` is the project
 * name of the command line, which replaces the one from the answers.
 */
interface Sujet {
  readonly modele: Modele;
  readonly part: number;
  readonly dites?: Readonly<Record<string, Valeur>>;
  readonly nom?: string;
}

function ecrirePlan(niveau: Niveau, sujet: Sujet): string {
  const { modele, part, nom } = sujet;
  const pieces = part > 0 ? PIECES : [];
  const plan = genererPlan({
    modele,
    socle: SOCLE_EMBARQUE,
    ...repondre(sujet, niveau),
    niveau,
    pieces,
  });
  return htmlDocument({ ...plan, nomProjet: nom ?? plan.nomProjet }, {}, TAUX, {
    pieces,
    envoyees: true,
  });
}

function ecrireDossier(offre: Offre, sujet: Sujet): string {
  const { modele, part, nom } = sujet;
  const pieces = part > 0 ? PIECES : [];
  // The interview is held at level 4 when the offer asks for it, and at level 3 for any other
  // minimum, even a lower one.
  const { reponses, params } = repondre(sujet, niveauMinimumOffre(offre) === 4 ? 4 : 3);
  const dossier = genererDossierOffre(
    modele,
    SOCLE_EMBARQUE,
    offre,
    reponses,
    params,
    'fr',
    pieces,
  );
  // The title is the name from the command line, else the one in the answers, else the trade's.
  // `||` is needed in the second step because a missing name comes through as an empty string,
  // which `??` would keep.
  const titre = nom ?? (nomSeul(String(dossier.env.nom_projet ?? '')) || modele.nom.fr);
  return htmlDossierPme(dossier, titre, {}, JOUR, {
    pieces,
    envoyees: true,
    inclureIdentite: true,
  });
}

/** `quoi`: the level of a plan, or the id of an offer. */
function ecrivain(quoi: string): ((sujet: Sujet) => string) | null {
  // Offers are looked up first, so an offer whose id reads as a number would win over the level.
  const offre = OFFRES.find((une) => une.id === quoi);
  if (offre) return (sujet) => ecrireDossier(offre, sujet);
  // "2" becomes 2, a mistyped offer id becomes NaN and a missing argument 0. What estNiveau turns
  // down gives null, and main then prints the usage.
  const niveau = Number(quoi);
  return estNiveau(niveau) ? (sujet) => ecrirePlan(niveau, sujet) : null;
}

async function main([id, quoi = '', reponses = 'complet', nom]: readonly string[]) {
  const modele = MODELES.find((metier) => metier.id === id);
  const ecrire = ecrivain(quoi);
  // This check is what the cast of `reponses` below rests on. Object.hasOwn also turns down
  // inherited names such as "toString", which `in` would accept.
  if (!modele || !ecrire || !Object.hasOwn(REPONSES, reponses)) {
    throw new Error(
      [
        'imprimer.ts <trade> <level|offer> [vide|moitie|complet|a_credit] [project name]',
        `trades: ${MODELES.map((metier) => metier.id).join(', ')}`,
        `offers: ${OFFRES.map((offre) => offre.id).join(', ')}`,
      ].join('\n'),
    );
  }
  const html = ecrire({ modele, nom, ...REPONSES[reponses as keyof typeof REPONSES] });

  // `||` rather than `??`: an empty SORTIE also falls back to the temporary folder.
  const dossier = process.env.SORTIE || join(tmpdir(), 'plans');
  mkdirSync(dossier, { recursive: true });
  // The same arguments give the same name, such as "boulangerie-2-complet", and overwrite the last
  // run. The project name is not part of it.
  const fichier = join(dossier, `${id}-${quoi}-${reponses}`);
  // Written before the PDF is made, so the HTML can still be looked at when printing fails or
  // passes its 60 seconds.
  writeFileSync(`${fichier}.html`, html);
  writeFileSync(`${fichier}.pdf`, await imprimer(html, AbortSignal.timeout(60_000)));
  console.log(`${fichier}.pdf`);
}

main(process.argv.slice(2)).catch((erreur: Error) => {
  console.error(erreur.message, erreur.cause ?? '');
  process.exitCode = 1;
});
