/*
 * Lays out the sections of the plan from top to bottom and decides which of them a given plan
 * gets. Blocking messages and points to check come first, the texts and missing answers follow,
 * then the analysis, the proofs and the next steps. The level and the fields of `plan` choose the
 * optional sections, while `chemins` supplies the ways out to other screens. Amounts go through
 * one shared `ecrire`, so the sections that receive it convert and round alike.
 */
import type { ProjetOuvert } from '../../core/navigation/AvecProjet';
import { useDossier } from '../../core/projects/useDossier';
import type { TextesRediges } from '../../core/projects/textesRediges';
import { Encart } from '../../design/blocs/Encart';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { DeHautEnBas } from '../../design/kit/DeHautEnBas';
import type { Niveau } from '../../engine/interview/niveaux';
import { parcoursComplet } from '../../engine/interview/parcours';
import type { Plan } from '../../engine/plan/plan';
import { ecrireMontantFc, type EcrireMontant } from '../../print/tableau';
import { Redaction } from '../partage/Redaction';
import { AllerPlusLoin } from './AllerPlusLoin';
import { ARaconter } from './ARaconter';
import { GraphiqueMensuel } from './GraphiqueMensuel';
import { LesCinqC } from './LesCinqC';
import { LesParties } from './LesParties';
import { PointsAVerifier } from './PointsAVerifier';
import { Preuves } from './Preuves';
import { ResumeBancaire } from './ResumeBancaire';
import type { useChemins } from './useChemins';
import type { usePartagePlan } from './usePartagePlan';
import { ValeurEntreprise } from './ValeurEntreprise';

export interface CorpsPlanProps extends ProjetOuvert {
  /**
   * Its shape decides what shows: the chart only at level 2, the company's value only at level 4,
   * and the bank summary whenever the key `finance` exists, whatever it holds. These tests also
   * narrow the type, so the sections behind them can ask for a more precise plan.
   */
  readonly plan: Plan;
  readonly textes: TextesRediges;
  /** Francs for one dollar. */
  readonly taux: number;
  /**
   * Null takes the line to a higher level out of `AllerPlusLoin`.
   */
  readonly suivant: Niveau | null;
  /**
   * `importer` serves twice: for the company's value at level 4, and for the points to check only
   * if that plan's figures also come from an import.
   */
  readonly chemins: ReturnType<typeof useChemins>;
  /**
   * A message with `partage` set is held back from `Redaction`; only the text of the others is
   * shown there.
   */
  readonly redaction: ReturnType<typeof usePartagePlan>;
}

/** All that stands under the key figures. */
export function CorpsPlan({
  dossier,
  modele,
  programme,
  plan,
  textes,
  taux,
  suivant,
  chemins,
  redaction,
}: CorpsPlanProps) {
  // Needed only to build the full programme for `LesCinqC`. `Preuves` keeps the `programme` of the
  // props, so the two are not interchangeable.
  const socle = useDossier((d) => d.socle);
  // The warning is used both as a flag, for the chart's mention, and as the text of the closing
  // note. When it is empty or missing, both go.
  const { arrondiCdf, avertissementEstimation } = plan;
  // Fixes the rate and the plan's rounding once, so that a section passes nothing but the amount.
  const ecrire: EcrireMontant = (montant) => ecrireMontantFc(montant, taux, arrondiCdf);
  return (
    <DeHautEnBas>
      {plan.blocages.map(({ id, message }) => (
        <Encart key={id} texte={message} />
      ))}
      <PointsAVerifier
        alertes={plan.alertes}
        onRevoir={chemins.revoir}
        versComptes={
          plan.niveau === 4 && plan.sourceChiffres === 'import' ? chemins.importer : undefined
        }
      />
      <Bouton
        titre="Revoir mes réponses"
        icone={Icones.Crayon}
        variante="secondaire"
        onPress={chemins.revoirTout}
      />
      {plan.niveau === 2 && (
        <GraphiqueMensuel
          titre="Ce que tu gardes"
          valeurs={plan.tableauMensuel.map(({ resultat }) => resultat)}
          formater={ecrire}
          mention={avertissementEstimation ? 'estimé' : undefined}
        />
      )}
      <LesParties plan={plan} textes={textes} />
      <Redaction
        progres={redaction.progres}
        message={redaction.message?.partage ? undefined : redaction.message?.texte}
        onAmeliorer={redaction.ameliorer}
      />
      <ARaconter manquants={plan.manquants} onRaconter={chemins.raconter} />
      <LesCinqC
        cinqC={plan.cinqC}
        pret={plan.pret}
        // What the loan lacks may be asked at a higher level than hers.
        programme={parcoursComplet(socle)}
        ecrire={ecrire}
        onRevoir={chemins.revoir}
      />
      {'finance' in plan && <ResumeBancaire plan={plan} ecrire={ecrire} />}
      {plan.niveau === 4 && (
        <ValeurEntreprise
          plan={plan}
          ecrire={ecrire}
          avecChiffresReels={!!dossier.chiffresReels}
          versImport={chemins.importer}
        />
      )}
      <Preuves dossier={dossier} modele={modele} programme={programme} plan={plan} />
      <AllerPlusLoin
        cherche={!!dossier.rechercheFinancement}
        onFinancer={chemins.financer}
        suivant={suivant}
        onMonter={chemins.monter}
      />
      {!!avertissementEstimation && <NoteDoc>{avertissementEstimation}</NoteDoc>}
    </DeHautEnBas>
  );
}
