/*
 * Builds the screen that ranks the offers for one project. The answers go through `besoinDe` and
 * `orienter`; `rangerOffres` then splits the ranked result into groups and refusals, from which
 * the cards are drawn. The targeted ids are not an input of the ranking, only of the arranging, so
 * choosing an offer moves it without changing its rank. `useRejoindre` receives the id of the
 * offer put forward and gives back the column's ref and the layout handlers that scroll to what
 * has moved or must be seen.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { useDossier } from '../../../core/projects/useDossier';
import type { Modele } from '../../../data/schema';
import { EnTete } from '../../../design/blocs/EnTete';
import { Heros } from '../../../design/blocs/Heros';
import { NoteDoc } from '../../../design/blocs/NoteDoc';
import * as Icones from '../../../design/icones/icones';
import { DeHautEnBas } from '../../../design/kit/DeHautEnBas';
import { Ecran } from '../../../design/kit/Ecran';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { useTheme } from '../../../design/theme/useTheme';
import type { Reponses } from '../../../engine/formulas/reponses';
import { besoinDe } from '../../../engine/offers/besoin';
import { orienter, type OffreOrientee } from '../../../engine/offers/orientation';
import { reelsDuPlan } from '../../../engine/plan/reelsDuPlan';
import { CarteOffre } from './CarteOffre';
import { ContenuOffre } from './ContenuOffre';
import { OffresDisparues } from './OffresDisparues';
import { OffresRefusees } from './OffresRefusees';
import { PiedCatalogue } from './PiedCatalogue';
import { RaconterBesoin } from './RaconterBesoin';
import { rangerOffres } from './rangerOffres';
import { TitreGroupe } from './TitreGroupe';
import { useRejoindre } from './useRejoindre';

/**
 * Two reasons for an empty list: this text stands when a catalogue was read and yet no offer came
 * out of the ranking, the next one while none has been read.
 */
const AUCUNE_PUBLIEE =
  'Aucune offre n’est publiée pour l’instant. Les partenaires arrivent : mets la liste à jour plus tard.';
const PAS_ENCORE_RECUES =
  'Les offres ne sont pas encore arrivées sur ton téléphone. Dès que tu as du réseau, mets la liste à jour.';

export interface OffresDuProjetProps {
  readonly modele: Modele;
  readonly reponses: Reponses;
}

/** The offers for a project, the best first. */
export function OffresDuProjet({ modele, reponses }: OffresDuProjetProps) {
  // No open project and no target yet both count as an empty list.
  const visees = useDossier((d) => d.dossier?.offresVisees) ?? [];
  const listeRecue = useDossier((d) => d.catalogueLuLe !== null);
  const { besoin, orientees } = useOrientation(modele, reponses);
  // Until the need is told, no group has a `heros`, and `RaconterBesoin` stands above the groups.
  const { groupes, pasPourToi } = rangerOffres(orientees, besoin.raconte, visees);
  const estVisee = ({ offre }: OffreOrientee) => visees.includes(offre.id);
  // At most one group carries a `heros`, so the first one found is the only one. With none, the
  // hook receives undefined.
  const { colonne, montrer, surPlace } = useRejoindre(
    groupes.find(({ heros }) => heros)?.heros?.offre.id,
  );

  // The View around the offer put forward is keyed by the offer's id: another offer there mounts a
  // new View, whose `onLayout` then reports to `surPlace`. As that offer is not among the cards, a
  // group's count adds it back: two cards and a `heros` make 3.
  return (
    <Ecran ref={colonne} pied={<PiedCatalogue />}>
      <EnTete long titre="Les financements possibles pour toi" sousTitre={besoin.nomProjet} />
      <NoteDoc>
        Les offres sont classées selon ton projet : d’abord celles qui te correspondent, puis le
        montant, puis ce qu’il reste à raconter. Aucun partenaire ne paie pour être mieux placé.
      </NoteDoc>
      {orientees.some(estExemple) && <NoteExemples />}
      <OffresDisparues onLayout={montrer} />
      {!besoin.raconte && <RaconterBesoin />}
      {orientees.length === 0 && (
        <NoteDoc>{listeRecue ? AUCUNE_PUBLIEE : PAS_ENCORE_RECUES}</NoteDoc>
      )}
      <DeHautEnBas pas={5}>
        {groupes.flatMap(({ titre, heros, cartes }) => [
          <TitreGroupe key={titre} titre={titre} nombre={cartes.length + (heros ? 1 : 0)} />,
          heros && (
            <View key={heros.offre.id} onLayout={surPlace(heros.offre.id, estVisee(heros))}>
              <Heros>
                <ContenuOffre heros orientee={heros} visee={estVisee(heros)} />
              </Heros>
            </View>
          ),
          ...cartes.map((orientee) => (
            <CarteOffre key={orientee.offre.id} orientee={orientee} visee={estVisee(orientee)} />
          )),
        ])}
        {pasPourToi.length > 0 && (
          <OffresRefusees key="refusees" orientees={pasPourToi} estVisee={estVisee} />
        )}
      </DeHautEnBas>
    </Ecran>
  );
}

/** Both follow her answers, and not the whole project: that one changes with every rewritten text. */
function useOrientation(modele: Modele, reponses: Reponses) {
  // A missing `voirBrouillons` counts as false, so `orienter` is told to include drafts only when
  // the setting is explicitly on.
  const { socle, offres, params, langue, inclureBrouillons, lignes } = useDossier((d) => ({
    socle: d.socle,
    offres: d.offres,
    params: d.params,
    langue: d.reglages.langue,
    inclureBrouillons: d.reglages.voirBrouillons === true,
    lignes: d.dossier?.chiffresReels?.lignes,
  }));
  const besoin = useMemo(
    () => besoinDe(modele, socle, reponses, params, langue),
    [modele, socle, reponses, params, langue],
  );
  // The dependency is `lignes`, and not the variables drawn from it: those are computed inside the
  // memo, so that a fresh object on each render cannot start the ranking again.
  const orientees = useMemo(
    () =>
      orienter(modele, socle, offres, reponses, params, langue, {
        inclureBrouillons,
        ecarterIllisibles: true,
        // As the offers' dossiers read them.
        reels: reelsDuPlan(lignes).variables,
      }),
    [modele, socle, offres, reponses, params, langue, inclureBrouillons, lignes],
  );
  return { besoin, orientees };
}

/**
 * A draft counts as an example even when its `exemple` block does not say so, and a missing block
 * counts as no. One such offer is enough to show the note.
 */
function estExemple({ offre }: OffreOrientee): boolean {
  return offre.statut_publication === 'brouillon' || offre.exemple?.est_exemple === true;
}

function NoteExemples() {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <View style={styles.exemples}>
      <Icones.Info taille={taille.icone.petite} couleur={c.muted} />
      <NoteDoc>Offres d’exemple, en attente des partenaires.</NoteDoc>
    </View>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({
  exemples: { flexDirection: 'row', alignItems: 'center', gap: espace.s },
}));
