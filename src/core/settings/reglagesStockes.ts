/** The settings between the phone's storage and the screens. The server's address is always derived. */
import { adresseServeur, API_PAR_DEFAUT } from '../server/adresse';
import { configuration } from '../configuration';
import type { Fiche } from '../storage/fiche';
import {
  apparenceValide,
  REGLAGES_PAR_DEFAUT,
  vitesseValide,
  type ReglagesAppli,
} from './reglages';

/** Here a build that names no variant is a development build. */
const VARIANTE = configuration.variante === 'prod' ? 'prod' : 'dev';

/** A value of each setting, which tells its type. */
const EXEMPLES: Fiche = {
  ...REGLAGES_PAR_DEFAUT,
  apiUrlManuelle: '',
  voirBrouillons: false,
} satisfies Required<ReglagesAppli>;

export function fusionnerReglages(stockes: Fiche): ReglagesAppli {
  const { voix, apparence, ...reste }: Partial<ReglagesAppli> = Object.fromEntries(
    Object.entries(stockes).filter(([nom, valeur]) => typeof valeur === typeof EXEMPLES[nom]),
  );
  const fusion = { ...REGLAGES_PAR_DEFAUT, ...reste };
  return avecAdresse({
    ...fusion,
    voix: { ...REGLAGES_PAR_DEFAUT.voix, ...voix, vitesse: vitesseValide(voix?.vitesse) },
    apparence: apparenceValide(apparence),
  });
}

/** Derives the server's address again. */
export function avecAdresse(reglages: ReglagesAppli): ReglagesAppli {
  const { apiUrlManuelle, ...reste } = reglages;
  const apiUrl = adresseServeur(VARIANTE, apiUrlManuelle, API_PAR_DEFAUT);
  return VARIANTE === 'dev' ? { ...reglages, apiUrl } : { ...reste, apiUrl };
}

export function aStocker({ apiUrl, ...reste }: ReglagesAppli): Omit<ReglagesAppli, 'apiUrl'> {
  return reste;
}

/** A new `apiUrl` is one typed by hand: only a development build keeps it. */
export function avecChangement(
  reglages: ReglagesAppli,
  partiel: Partial<ReglagesAppli>,
): ReglagesAppli {
  if (partiel.apiUrl === undefined) return { ...reglages, ...partiel };
  const { apiUrlManuelle, ...reste } = { ...reglages, ...partiel };
  const tapee = partiel.apiUrl.trim();
  const garder = VARIANTE === 'dev' && tapee !== '' && tapee !== API_PAR_DEFAUT;
  return avecAdresse(garder ? { ...reste, apiUrlManuelle: tapee } : reste);
}
