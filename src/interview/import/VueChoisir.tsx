/*
 * Invites her to pick a table of accounts, explains the expected CSV columns and formats, and
 * offers to go on without one. It keeps no state: the parent passes the error, the busy flag and
 * the number of lines already kept, and acts on the callbacks. The actions and the error sit in
 * the footer, apart from the explanations. A card for removing earlier figures appears only if
 * there are some.
 */
import { useDossier } from '../../core/projects/useDossier';
import { Avis } from '../../design/blocs/Avis';
import { BoutonEcouter } from '../../design/blocs/BoutonEcouter';
import { EnTete } from '../../design/blocs/EnTete';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { Carte } from '../../design/kit/Carte';
import { Ecran } from '../../design/kit/Ecran';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { LIBELLE_RUBRIQUE } from '../../engine/finances/rubriquesImport';
import { MESSAGE_CSV } from './tableauReels';

export interface VueChoisirProps {
  /** Those that the project already has. */
  readonly lignes: number;
  /**
   * Empty when there is nothing to report; the parent clears it at the start of each new choice.
   */
  readonly erreur: string;
  /**
   * Puts only the add button in its loading state; the way back to the plan gets no such flag.
   */
  readonly occupe: boolean;
  readonly onChoisir: () => void;
  /**
   * Called directly by the press, with no question asked in this view. The button exists only
   * while lignes is above 0.
   */
  readonly onRetirer: () => void;
  /**
   * Leaves without touching the figures already kept, so it serves both to put the import off and
   * to go back.
   */
  readonly versPlan: () => void;
}

/**
 * Both shown and given to the listen button, from one constant, so that what she hears matches
 * what she reads.
 */
const INVITATION =
  'Si tu as un tableau avec tes ventes et tes dépenses, ajoute-le. On le lit pour toi.';

/** Those without which a year cannot serve. */
const RUBRIQUES_USUELLES = [
  `${LIBELLE_RUBRIQUE.ventes} : tout ce que tes clients ont payé`,
  `${LIBELLE_RUBRIQUE.achats} : la marchandise, la farine, le tissu…`,
  `${LIBELLE_RUBRIQUE.depenses_fixes} : loyer, transport, électricité, téléphone…`,
  `${LIBELLE_RUBRIQUE.salaires} : ce que tu paies à ceux qui travaillent avec toi`,
]
  .map((ligne) => `• ${ligne}`)
  .join('\n');

export function VueChoisir({
  lignes,
  erreur,
  occupe,
  onChoisir,
  onRetirer,
  versPlan,
}: VueChoisirProps) {
  const styles = useStyles(fabrique);
  // Needed only by the listen button: the texts written in this view are French whatever the
  // setting.
  const langue = useDossier((d) => d.reglages.langue);
  return (
    <Ecran
      pied={
        <>
          <Avis texte={erreur} />
          <Bouton
            titre="Ajouter un fichier"
            icone={Icones.Images}
            chargement={occupe}
            onPress={onChoisir}
          />
          <Bouton
            titre="Plus tard, avec mes estimations"
            variante="secondaire"
            onPress={versPlan}
          />
        </>
      }
    >
      <EnTete
        long
        titre="Tes vrais chiffres"
        retour={{ libelle: 'Retour' }}
        droite={<BoutonEcouter texte={INVITATION} langue={langue} />}
      />
      <Texte style={styles.texte}>{INVITATION}</Texte>
      <Carte pad ton="doux" style={styles.carte}>
        <Texte style={styles.conseil}>{MESSAGE_CSV}</Texte>
        <NoteDoc>
          Le fichier Excel (.xlsx) n’est pas pris pour l’instant. Dans Excel : Enregistrer sous,
          puis CSV. Une ligne par chiffre, avec les colonnes : rubrique, periode, montant, devise,
          taux_usd_cdf.
        </NoteDoc>
        <NoteDoc>{RUBRIQUES_USUELLES}</NoteDoc>
        <NoteDoc>
          La période s’écrit 2025 ou 2025-03, la devise USD ou CDF, et le montant sans $ ni FC. À
          côté d’un montant en francs (CDF), mets dans taux_usd_cdf combien de francs valaient 1
          dollar, par exemple 2800.
        </NoteDoc>
      </Carte>
      <NoteDoc>
        Ton fichier reste à toi : il est lu sur ce téléphone, il n’est pas envoyé et il n’est pas
        gardé. Seuls les chiffres que tu confirmes le sont.
      </NoteDoc>
      {lignes > 0 && (
        <Carte pad style={styles.carte}>
          <Texte style={styles.texte}>
            Tu as déjà confirmé {lignes} lignes. Un nouveau fichier les remplace.
          </Texte>
          <Bouton titre="Retirer mes chiffres" variante="discret" onPress={onRetirer} />
        </Carte>
      )}
    </Ecran>
  );
}

/**
 * Both cards use the same gap, while the text styles separate the invitation from the CSV advice,
 * which has its own colour.
 */
const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  texte: { ...texte.corps, color: c.ink },
  carte: { gap: espace.s },
  conseil: { ...texte.libelle, color: c.pos },
}));
