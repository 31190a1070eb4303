/*
 * Explains what stays on the phone, lets her change what is sent, and erases what she picks. The
 * sections read their state from the shared stores, so turning follow-up on in Suivi also changes
 * the text of CeQuiEstGarde. Effacements describes its three erasures as data and runs the chosen
 * one through a single path: confirm, act, show the failure. The failure text lives in Donnees,
 * since both the page's ref and the erasure section need it.
 */
import { NetworkStateType } from 'expo-network';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useReseau } from '../../core/etatTelephone';
import { useNotifications } from '../../core/notifications/useNotifications';
import { useDossier } from '../../core/projects/useDossier';
import { useMagasinSession, useSession } from '../../core/session/useSession';
import { t } from '../../core/texts/textes';
import { Encart } from '../../design/blocs/Encart';
import { InterrupteurM3 } from '../../design/blocs/InterrupteurM3';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import type { Icone } from '../../design/icones/creerIcone';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { Carte } from '../../design/kit/Carte';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { PastilleIcone } from '../../design/kit/PastilleIcone';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { usePieces } from '../../documents/usePieces';
import { TEXTES_SUIVI_QV } from '../../tracking/textesSuiviQv';
import { useSuiviDuMoment, useSuiviQv } from '../../tracking/useSuiviQv';
import { AlertesCoupees } from '../AlertesCoupees';
import { useFinEnVue } from '../useFinEnVue';
import { EcranReglage } from './EcranReglage';
import {
  confirmerEffacement,
  effacerPieces,
  effacerProjets,
  toutEffacer,
  type PremiereQuestion,
} from './effacements';
import { phraseVocaux } from './phraseVocaux';

/** What the phone keeps and sends, and how to erase it. */
export function Donnees() {
  // An empty text means no failure. It is passed to useFinEnVue for the page's ref and to
  // Effacements for display.
  const [echec, setEchec] = useState('');
  return (
    <EcranReglage ref={useFinEnVue(echec)} titre="Réseau et données">
      <Suivi />
      <CeQuiEstGarde />
      <SectionDoc titre="Réseau">
        <EtatDuReseau />
      </SectionDoc>
      <SectionDoc titre="Mes choix">
        <MesChoix />
        <AlertesCoupees texte="Les alertes sont coupées sur ce téléphone." />
      </SectionDoc>
      <SectionDoc titre="Effacer">
        <Effacements echec={echec} onEchec={setEchec} />
      </SectionDoc>
    </EcranReglage>
  );
}

function CeQuiEstGarde() {
  const langue = useDossier((d) => d.reglages.langue);
  // Missing agreements count as no: `accords?.suivre` is then undefined, not true. The copy also
  // requires follow-up, so an old "oui" is not announced once follow-up is off.
  const { suivie, copiee } = useSuiviQv(({ disponible, accords }) => ({
    suivie: disponible && accords?.suivre === true,
    copiee: disponible && accords?.suivre === true && accords.copiePdf === 'oui',
  }));
  // Sentences that do not apply are false here and are filtered out before the join, which would
  // otherwise print the word "false".
  const textes = [
    'Tes réponses restent sur ton téléphone. Elles partent sur le serveur seulement pour être écrites en texte ou mises en forme. Si tu perds ton téléphone, tu perds tes projets.',
    suivie && t(langue, TEXTES_SUIVI_QV.garde.suivi),
    copiee && t(langue, TEXTES_SUIVI_QV.garde.copie),
  ];
  return (
    <>
      <CarteInfo icone={Icones.Maison} titre="Ce que je garde">
        {textes.filter(Boolean).join(' ')}
      </CarteInfo>
      <CarteInfo icone={Icones.Images} titre="Tes photos et documents">
        Tes photos et documents restent sur ton téléphone, sauf ceux que tu fais lire.
      </CarteInfo>
    </>
  );
}

function EtatDuReseau() {
  const { type, isConnected } = useReseau();
  // Recordings waiting to be sent and those still to be verified are counted together: 2 and 1
  // give 3.
  const attendent = useDossier(
    ({ etatVocaux }) => etatVocaux.enAttente.length + etatVocaux.aVerifier.length,
  );
  // Only a definite false counts as cut off; while the state is unknown, she is not told that the
  // network is missing.
  const coupe = isConnected === false;
  const noms: Partial<Record<NetworkStateType, string>> = {
    [NetworkStateType.WIFI]: 'Wi-Fi',
    [NetworkStateType.CELLULAR]: 'Données mobiles',
  };
  // Being cut off wins over the type. A connection without a name in `noms`, such as Ethernet,
  // reads "Connecté".
  return (
    <CarteInfo
      icone={coupe ? Icones.WifiOff : Icones.Envoyer}
      titre={coupe ? 'Pas de réseau' : ((type && noms[type]) ?? 'Connecté')}
    >
      {`Tu peux continuer à répondre sans réseau. L’appli envoie plus tard.${phraseVocaux(attendent)}`}
    </CarteInfo>
  );
}

function MesChoix() {
  const { mesuresUsage, notifications } = useDossier((d) => d.reglages);
  const changerReglages = useDossier((d) => d.changerReglages);
  const demanderAlertes = useNotifications((n) => n.demanderAlertes);
  // The setting is saved first and does not wait for the phone's answer. Turning it off asks
  // nothing.
  const prevenir = (voulu: boolean) => {
    changerReglages({ notifications: voulu });
    // The phone may never have been asked.
    if (voulu) void demanderAlertes();
  };
  return (
    <GroupeLignes>
      <InterrupteurM3
        titre="Envoyer des mesures anonymes"
        aide="On compte des étapes, jamais des personnes ni des contenus. Pour améliorer l’appli."
        valeur={mesuresUsage}
        onChange={(envoyer) => changerReglages({ mesuresUsage: envoyer })}
      />
      <InterrupteurM3
        titre="Me prévenir sur le téléphone"
        aide="Pour dire qu’un vocal est écrit ou qu’un plan est prêt. Le message ne dit rien de ton projet."
        valeur={notifications}
        onChange={prevenir}
      />
    </GroupeLignes>
  );
}

function Suivi() {
  const langue = useDossier((d) => d.reglages.langue);
  const { disponible, pdfDisponible, accords, changerSuivre, changerCopiePdf } = useSuiviQv(
    (s) => ({
      disponible: s.disponible,
      pdfDisponible: s.pdfDisponible,
      accords: s.accords,
      changerSuivre: s.changerSuivre,
      changerCopiePdf: s.changerCopiePdf,
    }),
  );
  if (!disponible) return null;
  const textes = TEXTES_SUIVI_QV.reglages;
  // This constant also narrows `accords`: where `suivie` is true, `accords.copiePdf` needs no
  // optional chaining. The copy switch shows off and inactive without follow-up, even if the
  // stored choice is "oui".
  const suivie = accords?.suivre === true;
  return (
    <SectionDoc titre={t(langue, textes.section)}>
      <GroupeLignes>
        <InterrupteurM3
          titre={t(langue, textes.suivreTitre)}
          aide={t(langue, textes.suivreAide)}
          valeur={suivie}
          onChange={changerSuivre}
        />
        {pdfDisponible && (
          <InterrupteurM3
            titre={t(langue, textes.copieTitre)}
            aide={t(langue, suivie ? textes.copieAide : textes.copieCoupee)}
            inactif={!suivie}
            valeur={suivie && accords.copiePdf === 'oui'}
            onChange={changerCopiePdf}
          />
        )}
      </GroupeLignes>
    </SectionDoc>
  );
}

/**
 * The title does three jobs: it heads the confirmation, serves as the React key and marks the
 * erasure under way. Two erasures must therefore not share one.
 */
interface Effacement extends PremiereQuestion {
  readonly bouton: string;
  readonly variante?: 'danger';
  /** There is nothing to erase. */
  readonly rien?: boolean;
  /** Gives what went wrong, or an empty text. */
  readonly agir: () => Promise<string>;
}

interface EffacementsProps {
  /** What went wrong last, or an empty text. */
  readonly echec: string;
  readonly onEchec: (echec: string) => void;
}

function Effacements({ echec, onEchec }: EffacementsProps) {
  // These are the projects she may erase here, whereas `tous` counts all those in the dossier. If
  // the first is empty, the second is not and she is signed out, the button asks her to sign in
  // again.
  const projets = useSuiviQv((s) => s.mesProjets);
  const { tous, supprimerProjet, effacerTout } = useDossier((d) => ({
    tous: d.projets.length,
    supprimerProjet: d.supprimerProjet,
    effacerTout: d.effacerTout,
  }));
  const pieces = usePieces((p) => p.pieces.length);
  const illisibles = usePieces((p) => p.illisibles);
  const retirerToutes = usePieces((p) => p.retirerToutes);
  const session = useMagasinSession();
  const connecte = useSession((s) => s.etat === 'connecte');
  const oublierSession = useSession((s) => s.oublier);
  const effacerMessages = useNotifications((n) => n.toutEffacer);
  const suivi = useSuiviDuMoment();
  /** The title of the erasure under way. */
  const [enCours, setEnCours] = useState<string | null>(null);

  // With 3 projects the first button reads "Effacer mes 3 projets", with 1 "Effacer mon projet".
  // The last entry has no `rien`, so it stays available even when the other two have nothing to
  // erase.
  const effacements: readonly Effacement[] = [
    {
      bouton:
        projets.length > 0
          ? `Effacer ${projets.length > 1 ? `mes ${projets.length} projets` : 'mon projet'}`
          : tous > 0 && !connecte
            ? 'Reconnecte-toi pour effacer tes projets'
            : 'Aucun projet à effacer',
      rien: projets.length === 0,
      titre: 'Effacer tous tes projets ?',
      texte:
        'Les réponses, les documents et les vocaux de tous tes projets seront effacés de ce téléphone.',
      agir: () => effacerProjets(projets, supprimerProjet),
    },
    {
      bouton: boutonPieces(pieces, illisibles),
      rien: pieces === 0 && !illisibles,
      titre: 'Effacer les photos et documents ?',
      texte:
        'Les photos et les PDF de ce projet seront effacés de ce téléphone. Tes réponses restent.',
      agir: () => effacerPieces(retirerToutes),
    },
    {
      bouton: 'Tout effacer sur ce téléphone',
      variante: 'danger',
      titre: 'Tout effacer ?',
      texte: `Projets, vocaux, messages et réglages seront effacés de ce téléphone.${connecte ? ' Tu seras aussi déconnecté.' : ''}`,
      // State is passed as functions, read when the erasure needs it. The `connecte` above dates
      // from the render, and the session may change while the confirmation is open or the earlier
      // steps run.
      agir: () =>
        toutEffacer({
          suiviAArreter: () => suivi().suiviAArreter,
          connecte: () => session.lire().etat === 'connecte',
          arreterAuMieux: () => suivi().arreterAuMieux(),
          cesser: () => suivi().cesser(),
          oublierSession,
          effacerTout,
          effacerMessages,
        }),
    },
  ];

  // Declining leaves everything as it was, including an earlier failure message. Once she
  // confirms, that message is cleared before the work starts, so what is shown afterwards belongs
  // to this attempt.
  const effacer = async ({ agir, ...question }: Effacement) => {
    if (!(await confirmerEffacement(question))) return;
    onEchec('');
    setEnCours(question.titre);
    // An empty result keeps the failure box hidden, so success and failure take the same path.
    onEchec(await agir());
    setEnCours(null);
  };

  return (
    <>
      {effacements.map((effacement) => {
        // While one erasure runs, its own button shows progress and the others are disabled, so a
        // second cannot be started from them.
        const { titre, bouton, variante = 'secondaire', rien = false } = effacement;
        return (
          <Bouton
            key={titre}
            variante={variante}
            icone={Icones.Effacer}
            titre={bouton}
            chargement={enCours === titre}
            desactive={rien || (enCours !== null && enCours !== titre)}
            onPress={() => void effacer(effacement)}
          />
        );
      })}
      {echec !== '' && <Encart annonce texte={echec} />}
      <NoteDoc>Ton compte Quorvel n’est pas supprimé : seul ce téléphone est vidé.</NoteDoc>
    </>
  );
}

/**
 * Unreadable pieces still leave something to erase, so the button stays usable even at 0, but
 * without a number that could mislead. With 12 readable pieces the label ends in "(12)".
 */
function boutonPieces(nombre: number, illisibles: boolean): string {
  if (nombre === 0 && !illisibles) return 'Aucune photo ni document dans ce projet';
  return `Effacer les photos et documents de ce projet${illisibles ? '' : ` (${nombre})`}`;
}

interface CarteInfoProps {
  readonly icone: Icone;
  readonly titre: string;
  readonly children: ReactNode;
}

function CarteInfo({ icone, titre, children }: CarteInfoProps) {
  const styles = useStyles(fabrique);
  return (
    <Carte pad>
      <View style={styles.info}>
        <PastilleIcone icone={icone} />
        <View style={styles.textes}>
          <Texte style={styles.titre}>{titre}</Texte>
          <NoteDoc>{children}</NoteDoc>
        </View>
      </View>
    </Carte>
  );
}

/**
 * `textes` takes the width left beside the icon, so long notes wrap there instead of running past
 * the card.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  info: { flexDirection: 'row', gap: espace.x14 },
  textes: { flex: 1, gap: espace.xs },
  titre: { ...texte.libelleLigne, color: c.ink },
}));
