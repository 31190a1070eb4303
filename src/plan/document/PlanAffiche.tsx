/*
 * Assembles the screen of a finished plan at one level. The plan is computed from the project,
 * then its written texts, then the sharing state that needs both; that one sharing object feeds
 * the footer, the body and the sheets. The screen itself holds nothing but whether the options
 * sheet is open, and works out which levels that sheet can offer.
 */
import { useState } from 'react';
import type { ProjetOuvert } from '../../core/navigation/AvecProjet';
import { useDossier } from '../../core/projects/useDossier';
import { niveauDuPlan } from '../../core/projects/projets';
import { textesDuPlan } from '../../core/projects/textesRediges';
import { vocauxBloquantsDocument } from '../../core/projects/vocaux';
import { BandeauVocaux } from '../../design/blocs/BandeauVocaux';
import { EnTete } from '../../design/blocs/EnTete';
import * as Icones from '../../design/icones/icones';
import { BoutonRond } from '../../design/kit/BoutonRond';
import { DeHautEnBas } from '../../design/kit/DeHautEnBas';
import { Ecran } from '../../design/kit/Ecran';
import { cdf } from '../../engine/formulas/format';
import { NIVEAUX, type Niveau } from '../../engine/interview/niveaux';
import { ecrireMontant } from '../../print/tableau';
import { BandeauPlanPret } from './BandeauPlanPret';
import { AutresChiffres, ChiffreDuMois, type EcrireChiffre } from './ChiffresDuPlan';
import { CorpsPlan } from './CorpsPlan';
import { FeuilleOptions } from './FeuilleOptions';
import { FeuillesPartage } from './FeuillesPartage';
import { PiedPlan } from './PiedPlan';
import { useChemins } from './useChemins';
import { usePartagePlan } from './usePartagePlan';
import { usePlan } from './usePlan';
import { usePlanPretAnnonce } from './usePlanPretAnnonce';

export interface PlanAfficheProps extends ProjetOuvert {
  /** The level shown. */
  readonly niveau: Niveau;
}

export function PlanAffiche({ dossier, modele, programme, niveau }: PlanAfficheProps) {
  const taux = useDossier((d) => d.reglages.tauxUsdCdf);
  const plan = usePlan(dossier, modele, niveau);
  const textes = textesDuPlan(dossier, plan);
  const chemins = useChemins();
  // Called once and handed down. Its `message` is split by its `partage` flag: share failures
  // appear in the footer, and the others are left to the writing block.
  const partage = usePartagePlan(dossier, plan, textes);
  const annonce = usePlanPretAnnonce(dossier, niveau);
  const [options, setOptions] = useState(false);

  const { arrondiCdf } = plan;
  // The equivalent is dropped when there is no rate or when the amount is not a finite number, so
  // a figure that cannot be computed never gets a converted one beside it. Rounding follows the
  // plan's own `arrondiCdf`.
  const ecrireChiffre: EcrireChiffre = (montant) => ({
    valeur: ecrireMontant(montant),
    equivalent:
      taux && Number.isFinite(montant) ? `≈ ${cdf(montant, taux, arrondiCdf)}` : undefined,
  });
  // The highest level whose plan can be shown, which may differ from `niveau`, the one on screen.
  const fini = niveauDuPlan(dossier);
  // Levels already reached, without the current one. With `fini` at 3 and `niveau` at 2, this
  // leaves 1 and 3.
  const autresNiveaux = NIVEAUX.filter((autre) => autre <= fini && autre !== niveau);
  // Going further is offered from the highest finished plan only; on a lower one, the options lead
  // to the other finished levels instead.
  const suivant = niveau === fini ? niveauSuivant(fini, dossier.niveau) : null;
  // Takes the first blocking recording. Once it is dealt with, the next render brings up the
  // following one, and the footer is freed when none is left.
  const [vocal] = vocauxBloquantsDocument(modele.entretien, dossier.reponses, niveau);

  return (
    <>
      <Ecran
        pied={
          <PiedPlan
            occupe={partage.occupe}
            progres={partage.progres}
            echec={partage.message?.partage ? partage.message.texte : undefined}
            onPartager={partage.lancerPartage}
            onVoirVocaux={vocal === undefined ? undefined : () => chemins.revoir(vocal)}
          />
        }
      >
        <EnTete
          long
          titre="Ton plan est prêt"
          sousTitre={`${plan.nomProjet} · niveau ${niveau}`}
          retour={{ libelle: 'Retour' }}
          droite={
            (suivant !== null || autresNiveaux.length > 0) && (
              <BoutonRond
                icone={Icones.PlusDOptions}
                accessibilityLabel="Plus d’options"
                onPress={() => setOptions(true)}
              />
            )
          }
        />
        {annonce && <BandeauPlanPret />}
        <ChiffreDuMois plan={plan} ecrire={ecrireChiffre} />
        <DeHautEnBas>
          <BandeauVocaux onVerifier={chemins.revoir} />
          <AutresChiffres plan={plan} ecrire={ecrireChiffre} />
          <CorpsPlan
            dossier={dossier}
            modele={modele}
            programme={programme}
            plan={plan}
            textes={textes}
            taux={taux}
            suivant={suivant}
            chemins={chemins}
            redaction={partage}
          />
        </DeHautEnBas>
      </Ecran>
      <FeuilleOptions
        visible={options}
        onFermer={() => setOptions(false)}
        autresNiveaux={autresNiveaux}
        onVoir={chemins.voirNiveau}
        suivant={suivant}
        onMonter={chemins.monter}
      />
      <FeuillesPartage partage={partage} />
    </>
  );
}

/** The fuller plan that she has begun, or else the next one. */
function niveauSuivant(fini: Niveau, commence: Niveau): Niveau | null {
  // Relies on `NIVEAUX` being in ascending order, since `find` stops at the first match. Among 1,
  // 2, 3 and 4, with `fini` at 2, a `commence` of 4 skips 3 and gives 4, while a `commence` of 2
  // gives 3. Null means there is nothing above.
  return NIVEAUX.find((autre) => autre > fini && autre >= commence) ?? null;
}
