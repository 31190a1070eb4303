/*
 * Lists the stored notifications under three date headings, with the prompts about the phone's own
 * alerts above them. The list and its changes live in the notifications store, so marking or
 * removing an entry here goes through it and the screen redraws from the result. A press opens the
 * entry, and a long press asks what to do with it.
 */
import { useOuvrirNotification } from '../core/navigation/OuvertureNotifications';
import { useNotifications } from '../core/notifications/useNotifications';
import { groupeDate, rendre, type Notification } from '../core/notifications/notifications';
import { useDossier } from '../core/projects/useDossier';
import { EnTete } from '../design/blocs/EnTete';
import { EtatVide } from '../design/blocs/EtatVide';
import { SectionDoc } from '../design/blocs/SectionDoc';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import { Carte } from '../design/kit/Carte';
import { Ecran } from '../design/kit/Ecran';
import { GroupeLignes } from '../design/kit/GroupeLignes';
import { Texte } from '../design/kit/Texte';
import { useTheme } from '../design/theme/useTheme';
import { demander } from '../platform/dialogue';
import { AlertesCoupees } from './AlertesCoupees';
import { LigneMessage } from './LigneMessage';

/**
 * Both the headings and the values compared with groupeDate's result, in display order. Changing a
 * word here alone would leave that group's messages undrawn.
 */
const GROUPES = ["Aujourd'hui", 'Cette semaine', 'Avant'] as const;

/** What the app had to tell, the newest first. */
export function Messages() {
  // nonLues drives the header: 0 shows neither subtitle nor button, 1 gives "1 nouvelle" and 3
  // gives "3 nouvelles".
  const { liste, nonLues, marquerLue, toutMarquerLu, retirer } = useNotifications((n) => ({
    liste: n.liste,
    nonLues: n.nonLues,
    marquerLue: n.marquerLue,
    toutMarquerLu: n.toutMarquerLu,
    retirer: n.retirer,
  }));
  const langue = useDossier((d) => d.reglages.langue);
  const ouvrir = useOuvrirNotification();

  const choisir = async (entree: Notification) => {
    // "Marquer comme lu" is offered only while the entry is unread, so a read one gets two choices
    // instead of three.
    const choix = await demander(rendre(entree, langue).titre, '', [
      ...(entree.lueLe === null ? [{ cle: 'lu', texte: 'Marquer comme lu' } as const] : []),
      { cle: 'supprimer', texte: 'Supprimer', style: 'danger' },
      { cle: 'fermer', texte: 'Fermer', style: 'annuler' },
    ]);
    // Closing matches neither test, so it leaves the entry as it was.
    if (choix === 'lu') marquerLue(entree.id);
    if (choix === 'supprimer') retirer(entree.id);
  };

  return (
    <Ecran>
      <EnTete
        titre="Alertes"
        sousTitre={nonLues > 0 ? `${nonLues} ${nonLues > 1 ? 'nouvelles' : 'nouvelle'}` : undefined}
        droite={
          nonLues > 0 && (
            <Bouton variante="discret" titre="Tout marquer lu" onPress={toutMarquerLu} />
          )
        }
      />
      <AlertesDuTelephone />
      <AlertesCoupees texte="Les alertes sont coupées sur ce téléphone. Les messages restent visibles ici." />
      {GROUPES.map((groupe) => {
        // Filtering keeps the order of liste and nothing is sorted here, so the order inside a
        // group is the store's. A group without entries draws no heading.
        const entrees = liste.filter(({ creeLe }) => groupeDate(creeLe) === groupe);
        return (
          entrees.length > 0 && (
            <SectionDoc key={groupe} titre={groupe}>
              <GroupeLignes>
                {entrees.map((entree) => (
                  <LigneMessage
                    key={entree.id}
                    entree={entree}
                    langue={langue}
                    groupe={groupe}
                    onPress={() => void ouvrir(entree)}
                    onLongPress={() => void choisir(entree)}
                  />
                ))}
              </GroupeLignes>
            </SectionDoc>
          )
        );
      })}
      {liste.length === 0 && (
        <EtatVide
          icone={Icones.Cloche}
          titre="Pas de message pour l'instant."
          texte="On te prévient ici quand il y a du nouveau."
        />
      )}
    </Ecran>
  );
}

/** Offers the phone's own alerts, as long as her settings want them. */
function AlertesDuTelephone() {
  const { c, texte } = useTheme();
  const voulues = useDossier((d) => d.reglages.notifications);
  const etatAlertes = useNotifications((n) => n.etatAlertes);
  const demanderAlertes = useNotifications((n) => n.demanderAlertes);
  // Shown only while the phone's answer is still 'inconnu'. Once it is 'refusees', AlertesCoupees
  // takes over, so the two prompts never appear together.
  if (!voulues || etatAlertes !== 'inconnu') return null;
  return (
    <Carte pad ton="doux">
      <Texte style={[texte.corps, { color: c.ink }]}>
        Veux-tu être prévenu sur ton téléphone quand ton vocal est écrit ou ton plan prêt ?
      </Texte>
      <Bouton
        variante="secondaire"
        titre="Me prévenir"
        icone={Icones.Cloche}
        onPress={() => void demanderAlertes()}
      />
    </Carte>
  );
}
