/*
 * Lets the user pick one of the plan levels and go on to the interview. niveauConseille works out
 * the suggested level from the project, its trade and the targeted offers; that level is marked on
 * its card and is selected at first. Touching a card changes local state alone, and the project's
 * level is touched when the footer button is pressed. The notes and warnings under the cards
 * follow the card selected at the moment.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import type { ProjetOuvert } from '../../core/navigation/AvecProjet';
import { useDossier } from '../../core/projects/useDossier';
import { ROUTES } from '../../core/routes';
import { BoutonEcouter } from '../../design/blocs/BoutonEcouter';
import { Encart } from '../../design/blocs/Encart';
import { EnTete } from '../../design/blocs/EnTete';
import { Bouton } from '../../design/kit/Bouton';
import { Ecran } from '../../design/kit/Ecran';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { usd } from '../../engine/formulas/format';
import { NIVEAUX } from '../../engine/interview/niveaux';
import { blocageNiveau } from '../../engine/offers/offres';
import { nomMinuscule, phraseRaison } from '../../engine/interview/phrasesNiveau';
import { CarteNiveau } from './CarteNiveau';
import { niveauConseille } from './niveauConseille';

/** The four plans, with the one that suits what she asks for. */
export function Propose({ dossier, modele }: ProjetOuvert) {
  const styles = useStyles(fabrique);
  const router = useRouter();
  const { langue, socle, params, visees, monterNiveau } = useDossier((d) => ({
    langue: d.reglages.langue,
    socle: d.socle,
    params: d.params,
    visees: d.visees,
    monterNiveau: d.monterNiveau,
  }));
  // Worked out again on each render, so the suggestion follows the answers and the offers.
  const { montant, proposition, niveau, commence } = niveauConseille(
    dossier,
    modele,
    socle,
    params,
    visees,
  );
  // The initial value is read on the first render alone. If the suggestion changes later, the mark
  // moves to another card but the selection stays where it was.
  const [choisi, setChoisi] = useState(niveau);

  // Always part of what the listen button reads, but written under the cards only when the
  // suggestion does not come from an amount, since the subtitle already gives the amount.
  const raison = phraseRaison(proposition, montant, langue);
  // Both null (not known) and 0 (nothing asked for) leave the amount out of the subtitle.
  const pour = montant ? `Pour ${usd(montant)}. ` : '';
  const sousTitre = `${pour}Tu pourras monter plus tard sans rien recommencer.`;
  // An offer without a blockage gives an empty array, which flatMap drops. It depends on the
  // selected level, so the warnings change as cards are touched.
  const blocages = visees.flatMap((offre) => blocageNiveau(offre, choisi, langue) ?? []);

  // The level is stored before the navigation, so the interview opens on the chosen one.
  const continuer = () => {
    monterNiveau(choisi);
    // The interview may be underneath: a second one would go on beside it.
    router.dismissTo(ROUTES.entretien);
  };

  return (
    <Ecran
      pied={
        <Bouton
          titre={commence ? `Écrire mon plan, niveau ${choisi}` : 'Commencer l’entretien'}
          onPress={continuer}
        />
      }
    >
      <EnTete titre="Choisis ton niveau" sousTitre={sousTitre} retour={{ libelle: 'Retour' }} />
      <BoutonEcouter texte={`Choisis ton niveau. ${sousTitre} ${raison}`} langue={langue} />
      <View role="radiogroup" aria-label="Niveau du plan" style={styles.cartes}>
        {NIVEAUX.map((autre) => (
          <CarteNiveau
            key={autre}
            niveau={autre}
            propose={autre === niveau}
            choisi={autre === choisi}
            onChoisir={() => setChoisi(autre)}
          />
        ))}
      </View>
      {proposition.raison !== 'montant' && <Texte style={styles.note}>{raison}</Texte>}
      {choisi < dossier.niveau && (
        <Texte style={styles.note}>
          {`Ton plan reste au niveau ${nomMinuscule(dossier.niveau, langue)} : on ne redescend pas, tes réponses sont gardées.`}
        </Texte>
      )}
      {blocages.map(({ message }, i) => (
        <Encart key={i} texte={message} />
      ))}
    </Ecran>
  );
}

const fabrique = fabriqueStyles(({ c, espace, texte }) => ({
  cartes: { gap: espace.x10 },
  note: { ...texte.corpsS, color: c.muted },
}));
