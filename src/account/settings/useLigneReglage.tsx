/*
 * Turns the name of a setting into a menu row that shows its current value and opens its screen.
 * `RANGEES` holds the fixed part of each row, and the hook supplies the router and the live
 * settings. Because `valeur` is a function of the settings, the table can sit outside React while
 * the rows still follow every change.
 */
import { useRouter, type Href } from 'expo-router';
import { configuration } from '../../core/configuration';
import { useDossier } from '../../core/projects/useDossier';
import type { ReglagesAppli } from '../../core/settings/reglages';
import { ROUTES } from '../../core/routes';
import { LANGUES } from '../../core/texts/textes';
import type { Icone } from '../../design/icones/creerIcone';
import * as Icones from '../../design/icones/icones';
import { Ligne } from '../../design/kit/Ligne';
import { TAILLES } from './libelles';

interface Rangee {
  readonly titre: string;
  readonly icone: Icone;
  readonly route: Href;
  readonly aide?: string;
  /**
   * Computes the text from the settings at each render; a row without it shows no value.
   */
  readonly valeur?: (reglages: ReglagesAppli) => string | undefined;
}

/**
 * `satisfies` checks each row against `Rangee` yet keeps the exact keys, so `ligneReglage` accepts
 * only names listed here. Two names may lead to one route, as `donnees` and `confidentialite` do.
 */
const RANGEES = {
  langue: {
    titre: 'Langue',
    icone: Icones.Globe,
    route: ROUTES.reglagesLangue,
    valeur: ({ langue }) => LANGUES[langue],
  },
  voix: {
    titre: 'Voix',
    icone: Icones.HautParleur,
    route: ROUTES.reglagesVoix,
    // With reading on and the speed 'lente' this gives "Activée · lente"; with reading off the
    // speed is left out.
    valeur: ({ voix }) => (voix.lectureAuto ? `Activée · ${voix.vitesse}` : 'Coupée'),
  },
  texte: {
    titre: 'Taille du texte',
    icone: Icones.TailleTexte,
    route: ROUTES.reglagesTexte,
    valeur: ({ tailleTexte }) => TAILLES[tailleTexte],
  },
  region: {
    titre: 'Ma monnaie et ma ville',
    icone: Icones.Monnaie,
    route: ROUTES.reglagesRegion,
    valeur: ({ devise, ville }) => `${devise} · ${ville}`,
  },
  donnees: {
    titre: 'Réseau et données',
    icone: Icones.Reseau,
    route: ROUTES.reglagesDonnees,
    aide: 'Quorvel, mesures, effacer mes données',
  },
  confidentialite: {
    titre: 'Confidentialité',
    icone: Icones.Cadenas,
    route: ROUTES.reglagesDonnees,
    aide: 'Quorvel, mesures, effacer mes données',
  },
  version: {
    titre: 'À propos',
    icone: Icones.Info,
    route: ROUTES.reglagesAPropos,
    valeur: () => configuration.version,
  },
  aPropos: { titre: 'À propos', icone: Icones.Info, route: ROUTES.reglagesAPropos },
} satisfies Record<string, Rangee>;

/**
 * Gives the rows that open a setting, with what it is now. A group looks at its rows' own icons, so each
 * must be a `Ligne` itself.
 */
export function useLigneReglage() {
  const router = useRouter();
  const reglages = useDossier((d) => d.reglages);
  return function ligneReglage(nom: keyof typeof RANGEES) {
    // The `Rangee` annotation widens the row's exact type, so `aide` and `valeur` can be read even
    // though some rows lack them.
    const { titre, icone, route, aide, valeur }: Rangee = RANGEES[nom];
    return (
      <Ligne
        type="navigation"
        titre={titre}
        aide={aide}
        icone={icone}
        valeur={valeur?.(reglages)}
        onPress={() => router.push(route)}
      />
    );
  };
}
