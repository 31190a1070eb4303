import { registerRootComponent } from 'expo';
import { ExpoRoot } from 'expo-router';
import { ctx } from 'expo-router/_ctx';
import { useEffect } from 'react';
import { API_PAR_DEFAUT } from '../src/core/server/adresse';
import { useDossier } from '../src/core/projects/FournisseurDossier';
import { useAller } from '../src/core/navigation/useAller';
import { chargerCatalogue } from '../src/core/server/serveur';
import type { ValeurDossier } from '../src/core/projects/creerDossier';
import type { ValeurSession } from '../src/core/session/creerSession';
import { useSession } from '../src/core/session/FournisseurSession';
import { usePieces, type ValeurPieces } from '../src/documents/usePieces';
import { magasin } from '../src/platform/magasin';
import type { ValeurSuivi } from '../src/tracking/creerSuivi';
import { useSuiviQv } from '../src/tracking/useSuiviQv';

interface Appli {
  readonly aller: ReturnType<typeof useAller>;
  readonly API_PAR_DEFAUT: string;
  readonly chargerCatalogue: typeof chargerCatalogue;
  readonly dossier: ValeurDossier;
  readonly magasin: typeof magasin;
  readonly pieces: ValeurPieces;
  readonly session: ValeurSession;
  readonly suivi: ValeurSuivi;
}

declare global {
  /** What the app's screens work with, in the hands of a road. */
  var appli: Appli;
}

function Temoin() {
  const dossier = useDossier((d) => d);
  const pieces = usePieces((p) => p);
  const session = useSession((s) => s);
  const suivi = useSuiviQv((s) => s);
  const aller = useAller();
  useEffect(() => {
    globalThis.appli = {
      aller,
      API_PAR_DEFAUT,
      chargerCatalogue,
      dossier,
      magasin,
      pieces,
      session,
      suivi,
    };
  }, [aller, dossier, pieces, session, suivi]);
  return null;
}

/** The app's own routes; the one in which the tabs stand also holds the witness. */
function route(chemin: string) {
  const module = ctx(chemin);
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

registerRootComponent(() => <ExpoRoot context={Object.assign(route, ctx)} />);
