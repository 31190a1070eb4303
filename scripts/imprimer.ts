/**
 * Prints the plan of a trade, to HTML and PDF, to look at.
 *
 *   npx tsx scripts/imprimer.ts boulangerie 2 [vide|moitie|complet] [nom du projet]
 *
 * The files go to the folder of the setting SORTIE, else to the machine's temporary one.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { imprimer } from '../server/impression';
import type { Modele } from '../src/data/schema';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { pieceEssai } from '../src/documents/pieceEssai';
import { entretienComplet } from '../src/engine/entretienEssai';
import { estNiveau, type Niveau } from '../src/engine/niveaux';
import { genererPlan } from '../src/engine/plan';
import type { Params, Reponses } from '../src/engine/reponses';
import { htmlDocument } from '../src/plan/document/htmlDocument';
import { ENTREPRENEUSE } from './entrepreneuse';

const TAUX = 2800;
const PARAMS: Params = { taux_usd_cdf: TAUX, ville: 'Kinshasa', date_jour: '2026-03-05' };

const PART = { vide: 0, moitie: 0.5, complet: 1 } as const;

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

/** Answers with the trade's own figures, where it proposes any. */
function repondre(modele: Modele, niveau: Niveau, part: number): Reponses {
  const proposees = modele.entretien
    .filter(({ valeur_defaut }) => valeur_defaut !== null)
    .map(({ variable, valeur_defaut }) => [variable, valeur_defaut] as const);
  const etapes = [
    ...entretienComplet(modele, SOCLE_EMBARQUE, PARAMS, niveau, {
      choix: 'premier',
      raconteTout: true,
      passeCeQuiPeutLEtre: false,
      dites: { ...Object.fromEntries(proposees), ...ENTREPRENEUSE },
    }),
  ];
  return etapes[Math.round(etapes.length * part) - 1]?.reponses ?? {};
}

async function lireModele(id: string): Promise<Modele> {
  const fichier: Record<string, unknown> = await import(`../src/data/${id}.ts`);
  const modele = Object.values(fichier).find(
    (valeur): valeur is Modele => (valeur as Partial<Modele> | null)?.id === id,
  );
  if (!modele) throw new Error(`src/data/${id}.ts n'exporte pas le modèle « ${id} »`);
  return modele;
}

async function main([id, niveauEcrit, reponses = 'complet', nom]: readonly string[]) {
  const niveau = Number(niveauEcrit);
  if (!id || !estNiveau(niveau) || !Object.hasOwn(PART, reponses)) {
    throw new Error('imprimer.ts <id du modèle> <niveau> [vide|moitie|complet] [nom du projet]');
  }
  const part = PART[reponses as keyof typeof PART];
  const modele = await lireModele(id);
  const pieces = part > 0 ? PIECES : [];
  const plan = genererPlan({
    modele,
    socle: SOCLE_EMBARQUE,
    reponses: repondre(modele, niveau, part),
    params: PARAMS,
    niveau,
    pieces,
  });
  const html = htmlDocument({ ...plan, nomProjet: nom ?? plan.nomProjet }, {}, TAUX, {
    pieces,
    envoyees: true,
  });

  const dossier = process.env.SORTIE || join(tmpdir(), 'plans');
  mkdirSync(dossier, { recursive: true });
  const fichier = join(dossier, `${id}-${niveau}-${reponses}`);
  writeFileSync(`${fichier}.html`, html);
  writeFileSync(`${fichier}.pdf`, await imprimer(html, AbortSignal.timeout(60_000)));
  console.log(`${fichier}.pdf`);
}

void main(process.argv.slice(2));
