/*
 * Lays out the dossier of one project for one offer, from the hero at the top to the ways out at
 * the bottom. Project, model, offer and pieces go through useDossierPme, and lireDossier turns the
 * result into what the hero, the loan notice and the steps display. The same dossier and texts go
 * to usePartageDossier, which drives the footer, the writing step and the sending sheet.
 * Navigation comes from useCheminsDossier as callbacks handed down to the children. The state held
 * here is the paper whose sheet was asked for.
 */
import { Stack } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { resumeEnvoi } from '../../../core/documents/nommage';
import { useDossier } from '../../../core/projects/useDossier';
import type { Projet } from '../../../core/projects/projets';
import { textesDuDossier } from '../../../core/projects/textesRediges';
import type { Modele } from '../../../data/schema';
import type { Offre } from '../../../data/schema-offre';
import { BandeauVocaux } from '../../../design/blocs/BandeauVocaux';
import { Encart } from '../../../design/blocs/Encart';
import { EnTete } from '../../../design/blocs/EnTete';
import { Ecran } from '../../../design/kit/Ecran';
import { TexteTitre } from '../../../design/kit/TexteTitre';
import { fabriqueStyles, useStyles } from '../../../design/theme/useStyles';
import { questionsPhoto } from '../../../documents/questionsPhoto';
import { usePieces } from '../../../documents/usePieces';
import { argentManquant } from '../../../engine/finances/financement';
import { num } from '../../../engine/formulas/calculer';
import { texte, usd } from '../../../engine/formulas/format';
import { VOCAL_EN_ATTENTE } from '../../../engine/formulas/reponses';
import { nomProjet } from '../../../engine/interview/nomProjet';
import type { Programme } from '../../../engine/interview/questionsProgramme';
import { DireLePret } from '../../DireLePret';
import { FeuilleEnvoi } from '../../partage/FeuilleEnvoi';
import { AutresChemins } from './AutresChemins';
import { EtapeCompleter } from './EtapeCompleter';
import { EtapeDocuments } from './EtapeDocuments';
import { EtapePreparer } from './EtapePreparer';
import { EtapeRegarder } from './EtapeRegarder';
import { Etapes } from './Etapes';
import { EtapeVerifier } from './EtapeVerifier';
import { FeuilleDocument, type FeuilleDocumentProps } from './FeuilleDocument';
import { HerosDossier } from './HerosDossier';
import { lireDossier } from './lireDossier';
import { Bandeau } from './marques';
import { PiedDossier } from './PiedDossier';
import { SuiteDemande } from './SuiteDemande';
import { useCheminsDossier } from './useCheminsDossier';
import { useDossierPme } from './useDossierPme';
import { usePartageDossier } from './usePartageDossier';

export interface DossierAfficheProps {
  readonly projet: Projet;
  readonly modele: Modele;
  /**
   * Used for DireLePret and for the photo questions of the paper sheet. DossierOffre builds it
   * with this offer included, so it can hold questions above the level of the project.
   */
  readonly programme: Programme;
  readonly offre: Offre;
}

/**
 * The hooks run in order of need: the dossier takes the pieces, the texts take its sections, the
 * title takes its env, and sharing takes all of them. No return may come before the last hook, or
 * React would see a different number of hooks between renders.
 */
export function DossierAffiche({ projet, modele, programme, offre }: DossierAfficheProps) {
  const styles = useStyles(fabrique);
  const { langue, dateJour } = useDossier(({ reglages, params }) => ({
    langue: reglages.langue,
    dateJour: params.date_jour ?? '',
  }));
  // The pieces feed both the dossier and the sharing, while emplacement goes to the sending sheet
  // alone.
  const { pieces, emplacement } = usePieces(({ pieces, emplacement }) => ({ pieces, emplacement }));
  const dossier = useDossierPme(projet, modele, offre, pieces);
  // Looked up by section key. EtapePreparer and the sharing hook get this same value, so the step
  // and the hook start from the same texts.
  const textes = textesDuDossier(projet, offre.id, dossier.sections);
  const titre = nomProjet(modele, dossier.env);
  const chemins = useCheminsDossier(offre.id);
  // One result serves three places: etat, progres and partager for the footer, progres, message
  // and ameliorer for the writing step, and the rest for the sending sheet.
  const partage = usePartageDossier({
    projetId: projet.id,
    offreId: offre.id,
    titre,
    dossier,
    textes,
    pieces,
    dateJour,
  });
  // Null until a paper is first asked for. Closing sets visible to false but keeps the document,
  // because the sheet still needs it while it slides away; going back to null would unmount it at
  // once.
  const [feuille, setFeuille] = useState<Pick<FeuilleDocumentProps, 'document' | 'visible'> | null>(
    null,
  );
  // Takes the level of the project as well as the dossier. The blockers, the alerts and the list
  // of steps come from this one reading, so the state of a step and its contents are drawn from
  // the same data.
  const lu = lireDossier(dossier, offre, projet.niveau, langue);
  // The notice on missing money shows for an amount above zero; at 0 it is left out.
  const aTrouver = argentManquant(dossier.finance.ecartFinancement);

  // The footer is told it is blocked as soon as one answer equals VOCAL_EN_ATTENTE: with ten
  // answers and one of them waiting, bloque is true. Both sheets are siblings of Ecran, outside
  // the steps. The sending sheet stays mounted and follows partage.feuille, whereas the paper
  // sheet is first mounted when a paper is asked for. One piece of nature identite among those to
  // send is enough to set avecIdentite.
  return (
    <>
      <Stack.Screen options={{ title: offre.partenaire.nom }} />
      <Ecran
        pied={
          <PiedDossier
            bloque={Object.values(projet.reponses).includes(VOCAL_EN_ATTENTE)}
            partage={partage.etat}
            progres={partage.progres}
            onPartager={partage.partager}
          />
        }
      >
        <EnTete
          long
          titre={texte(offre.nom, langue)}
          sousTitre={offre.partenaire.nom}
          retour={{ libelle: 'Retour' }}
        />
        <BandeauVocaux onVerifier={chemins.revoir} />
        <HerosDossier
          modeleId={modele.id}
          titre={titre}
          montant={num(dossier.env, 'montant_sollicite_usd')}
          chiffres={lu.chiffres}
          reste={lu.reste}
        />
        {lu.avisPret && <Bandeau {...lu.avisPret} />}
        <DireLePret pret={dossier.pret} programme={programme} onDire={chemins.revoir} />
        {aTrouver > 0 && (
          <Encart
            texte={`Il manque ${usd(aTrouver)} : avec ton apport et cet argent, tu n’as pas assez pour le matériel et l’argent à garder en caisse.`}
          />
        )}
        <View style={styles.etapes}>
          <TexteTitre role="heading" variante="titreBloc">
            Tes étapes
          </TexteTitre>
          <Etapes
            etapes={lu.etapes}
            contenus={{
              verifier: (
                <EtapeVerifier
                  blocages={lu.blocages}
                  niveauDemande={lu.niveauDemande}
                  langue={langue}
                  onRevoir={chemins.revoir}
                  onMonter={chemins.monter}
                />
              ),
              completer: (
                <EtapeCompleter
                  alertes={lu.alertes}
                  questionsRestantes={dossier.questionsRestantes}
                  onRevoir={chemins.revoir}
                  onCompleter={chemins.completer}
                />
              ),
              regarder: <EtapeRegarder criteres={dossier.grille.criteres} langue={langue} />,
              documents: (
                <EtapeDocuments
                  pieces={dossier.pieces}
                  onJoindre={(document) => setFeuille({ document, visible: true })}
                  versPieces={chemins.voirPieces}
                />
              ),
              preparer: (
                <EtapePreparer
                  sections={dossier.sections}
                  textes={textes}
                  progres={partage.progres}
                  message={partage.message}
                  onAmeliorer={partage.ameliorer}
                />
              ),
            }}
          />
        </View>
        <SuiteDemande
          offre={offre}
          langue={langue}
          scenarios={lu.scenarios}
          avisPret={lu.avisPret}
        />
        <AutresChemins onRevoir={chemins.revoirTout} onRenoncer={chemins.renoncer} />
      </Ecran>
      {feuille && (
        <FeuilleDocument
          {...feuille}
          questions={questionsPhoto(modele, programme)}
          onFermer={() => setFeuille({ ...feuille, visible: false })}
        />
      )}
      <FeuilleEnvoi
        visible={partage.feuille}
        onFermer={partage.fermerFeuille}
        resume={resumeEnvoi(partage.aEnvoyer)}
        avecIdentite={partage.aEnvoyer.some(({ piece }) => piece.nature === 'identite')}
        emplacement={emplacement}
        onChoix={partage.envoyerDossier}
      />
    </>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({ etapes: { gap: espace.l } }));
