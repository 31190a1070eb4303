/*
 * Starts the app on its own routes, with a component slipped in beside the tabs that shows
 * nothing. That component puts the stores, the navigation and a few tools in `globalThis.appli`,
 * where the roads reach them with `page.evaluate`. `appli` exists only once the tabs have been
 * mounted and the effect has run.
 */
import { registerRootComponent } from 'expo';
import { ExpoRoot } from 'expo-router';
import { ctx } from 'expo-router/_ctx';
import { useEffect } from 'react';
import { API_PAR_DEFAUT } from '../src/core/server/adresse';
import { useMagasinDossier } from '../src/core/projects/useDossier';
import { useAller } from '../src/core/navigation/useAller';
import { chargerCatalogue } from '../src/core/server/serveur';
import type { ValeurDossier } from '../src/core/projects/creerDossier';
import type { ValeurSession } from '../src/core/session/creerSession';
import { useMagasinSession } from '../src/core/session/useSession';
import { useMagasinPieces } from '../src/documents/usePieces';
import type { ValeurPieces } from '../src/documents/valeurPieces';
import { magasin } from '../src/platform/magasin';
import type { ValeurSuivi } from '../src/tracking/creerSuivi';
import { useSuiviDuMoment } from '../src/tracking/useSuiviQv';
import { grossirLettres } from './outils/lettres';
import { ecartsDuTelephone } from './outils/miseEnPage';

interface Appli {
  readonly aller: ReturnType<typeof useAller>;
  readonly API_PAR_DEFAUT: string;
  readonly chargerCatalogue: typeof chargerCatalogue;
  readonly dossier: ValeurDossier;
  readonly ecartsDuTelephone: typeof ecartsDuTelephone;
  readonly grossirLettres: typeof grossirLettres;
  readonly magasin: typeof magasin;
  readonly pieces: ValeurPieces;
  readonly session: ValeurSession;
  readonly suivi: ValeurSuivi;
}

/**
 * It has to be `var`: with `let` or `const`, TypeScript would not know `globalThis.appli`.
 */
declare global {
  /** What the app's screens work with, in the hands of a road. */
  var appli: Appli;
}

/**
 * Uses the app's hooks, so it has to be drawn inside the app's tree, not beside it.
 */
function Temoin() {
  const dossier = useMagasinDossier();
  const pieces = useMagasinPieces();
  const session = useMagasinSession();
  const suivi = useSuiviDuMoment();
  const aller = useAller();
  useEffect(() => {
    globalThis.appli = {
      aller,
      API_PAR_DEFAUT,
      chargerCatalogue,
      ecartsDuTelephone,
      grossirLettres,
      magasin,
      // As they are when a road asks: what a component was given last may be older.
      get dossier() {
        // Read at each access: a plain property would keep the value of the moment the effect ran,
        // and a road would not see what its own taps changed.
        return dossier.lire();
      },
      get pieces() {
        return pieces.lire();
      },
      get session() {
        return session.lire();
      },
      get suivi() {
        return suivi();
      },
    };
  }, [aller, dossier, pieces, session, suivi]);
  return null;
}

/** The app's own routes; the one in which the tabs stand also holds the witness. */
function route(chemin: string) {
  const module = ctx(chemin);
  // Every other route is handed back untouched. For this one, a new module draws the witness
  // before the real tabs.
  if (chemin !== './(onglets)/_layout.tsx') return module;
  const Onglets = module.default;
  return {
    default: () => (
      <>
        <Temoin />
        <Onglets />
      </>
    ),
  };
}

// The router does not only call its context, it also asks it for the list of routes.
// `Object.assign` copies those properties of `ctx` onto `route`, which then stands in for it.
registerRootComponent(() => <ExpoRoot context={Object.assign(route, ctx)} />);
