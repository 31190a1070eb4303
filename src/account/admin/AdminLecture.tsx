/*
 * Gives the admin pages one common frame: header, loading wheel, answer or failure. A page passes
 * a reader and a function that draws its data; `useAdminLecture` runs the reader and gives the
 * state back. The drawing function is called only in the `ok` state, so it need not handle loading
 * or errors.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';
import { EnTete } from '../../design/blocs/EnTete';
import { Badge } from '../../design/kit/Badge';
import { Bouton } from '../../design/kit/Bouton';
import { Carte } from '../../design/kit/Carte';
import { Ecran } from '../../design/kit/Ecran';
import { Texte } from '../../design/kit/Texte';
import { useTheme } from '../../design/theme/useTheme';
import type { LectureServeur } from './lectures';
import { useAdminLecture } from './useAdminLecture';
import { useStylesAdmin } from './useStylesAdmin';

/**
 * Keyed by the failing states of a reading. `reessayer` decides whether a retry button appears: a
 * refusal or a page still to come has none, an unavailable service or a missing answer has one.
 */
const ECHECS = {
  refuse: {
    badge: 'Accès réservé',
    message: 'Ton compte n’a pas le droit de voir cette page.',
    reessayer: false,
  },
  avenir: {
    badge: 'À venir',
    message: 'Le serveur ne fournit pas encore ces informations.',
    reessayer: false,
  },
  indisponible: {
    badge: 'Service indisponible',
    message: 'Le serveur ne peut pas vérifier les comptes pour l’instant. Réessaie plus tard.',
    reessayer: true,
  },
  erreur: {
    badge: 'Pas de réponse',
    message: 'Le serveur ne répond pas. Vérifie le réseau et l’adresse du serveur.',
    reessayer: true,
  },
} as const;

/**
 * Separate from the frame because the admin home uses it too, without reading anything from the
 * server.
 */
export function EnTeteAdmin({ titre }: { readonly titre: string }) {
  return (
    <>
      <EnTete long titre={titre} retour={{ libelle: 'Retour' }} />
      <Badge ton="neutre" texte="Espace équipe Varune · zembrio-admin · lecture seule" />
    </>
  );
}

interface AdminLectureProps<T> {
  readonly titre: string;
  /**
   * The same type `T` links the reader to `children`, so a page cannot draw a shape its reader
   * does not give.
   */
  readonly lecture: LectureServeur<T>;
  /** Draws what the server answered. */
  readonly children: (donnees: T) => ReactNode;
}

/** A page that shows one answer of the server, or says why it cannot. */
export function AdminLecture<T>({ titre, lecture, children }: AdminLectureProps<T>) {
  const { c } = useTheme();
  const styles = useStylesAdmin();
  const { lu, recharger } = useAdminLecture(lecture);
  // Ruling out the two states that are not failures leaves only keys of `ECHECS`. A new failing
  // state therefore needs an entry there.
  const echec = lu.etat === 'ok' || lu.etat === 'chargement' ? null : ECHECS[lu.etat];
  return (
    <Ecran>
      <EnTeteAdmin titre={titre} />
      {lu.etat === 'ok' && children(lu.donnees)}
      {lu.etat === 'chargement' && (
        <ActivityIndicator aria-label="Chargement" size="large" color={c.green} />
      )}
      {echec && (
        <Carte pad>
          <Badge ton="ocre" texte={echec.badge} />
          <Texte style={styles.note}>{echec.message}</Texte>
          {echec.reessayer && (
            <Bouton variante="secondaire" titre="Réessayer" onPress={recharger} />
          )}
        </Carte>
      )}
    </Ecran>
  );
}
