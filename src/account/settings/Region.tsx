/*
 * Lets her choose a city, a currency and a dollar rate, then writes them to the settings in a
 * single `changerReglages` call. Each of the three falls back to the stored setting until it is
 * touched. The rate stays text in the field and goes through `tauxSaisi` on every render: a null
 * result disables the button, and a new rate that `tauxEtonnant` finds odd must be confirmed
 * before anything is written. Under the cities, `VilleDejaDite` compares the choice with the place
 * told in the project.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { lieuDuProjet } from '../../core/projects/lieuDuProjet';
import { useDossier } from '../../core/projects/useDossier';
import { routeQuestion } from '../../core/routes';
import type { ReglagesAppli } from '../../core/settings/reglages';
import { DEVISES } from '../../core/texts/textes';
import { useReculer } from '../../design/blocs/BoutonRetour';
import { ChampFeuille } from '../../design/blocs/ChampFeuille';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { Puce } from '../../design/blocs/Puce';
import { PuceAction } from '../../design/blocs/PuceAction';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { Bouton } from '../../design/kit/Bouton';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { nombreLisible } from '../../engine/formulas/format';
import { situer } from '../../engine/formulas/situer';
import { demander } from '../../platform/dialogue';
import { ChoixUnique } from './ChoixUnique';
import { EcranReglage } from './EcranReglage';
import { enOptions, VILLES } from './libelles';
import { tauxEtonnant, tauxSaisi } from './tauxSaisi';

const TAUX = 'Taux du jour : francs pour 1 dollar';

/** City, currency and rate are a draft until they are saved, all three together. */
export function Region() {
  const styles = useStyles(fabrique);
  const reculer = useReculer();
  const reglages = useDossier((d) => d.reglages);
  const changerReglages = useDossier((d) => d.changerReglages);
  // Only what she has touched: the settings may still be loading.
  const [ville = reglages.ville, setVille] = useState<string>();
  const [devise = reglages.devise, setDevise] = useState<ReglagesAppli['devise']>();
  // The draft is the typed text, not a number, so a half-written rate can stay in the field. The
  // default stands in for undefined only: once she empties the field the draft is '', which does
  // not bring the stored rate back.
  const [texteTaux = String(reglages.tauxUsdCdf), setTexteTaux] = useState<string>();
  const tauxUsdCdf = tauxSaisi(texteTaux);

  const enregistrer = async () => {
    if (tauxUsdCdf === null) return;
    // A rate that is already stored is not asked about again, so changing only the city saves
    // without a question even when that rate is unusual.
    const nouveau = tauxUsdCdf !== reglages.tauxUsdCdf;
    // The dialogue opens only when both tests before it hold. If she does not confirm, the
    // function ends here with nothing written and the screen open, her draft intact.
    if (nouveau && tauxEtonnant(tauxUsdCdf) && !(await confirmerTaux(tauxUsdCdf))) return;
    changerReglages({ ville, devise, tauxUsdCdf });
    reculer();
  };

  return (
    <EcranReglage
      titre="Ma monnaie et ma ville"
      pied={
        <Bouton
          titre="Enregistrer"
          desactive={tauxUsdCdf === null}
          onPress={() => void enregistrer()}
        />
      }
    >
      <SectionDoc titre="Ta ville">
        <View role="radiogroup" aria-label="Ta ville" style={styles.villes}>
          {VILLES.map((nom) => (
            <Puce
              key={nom}
              titre={nom}
              accessibilityRole="radio"
              actif={nom === ville}
              onPress={() => setVille(nom)}
            />
          ))}
        </View>
        <VilleDejaDite choisie={ville} />
      </SectionDoc>
      <SectionDoc titre="Je compte en">
        <ChoixUnique
          libelle="Je compte en"
          options={enOptions(DEVISES)}
          valeur={devise}
          onChoisir={setDevise}
        />
      </SectionDoc>
      <SectionDoc titre={TAUX}>
        <ChampFeuille
          aria-label={TAUX}
          inputMode="numeric"
          value={texteTaux}
          onChangeText={setTexteTaux}
        />
        <NoteDoc>À mettre à jour : ce taux sert à convertir tous les montants.</NoteDoc>
      </SectionDoc>
    </EcranReglage>
  );
}

async function confirmerTaux(taux: number): Promise<boolean> {
  const choix = await demander(
    `1 dollar pour ${nombreLisible(taux, 2)} FC ?`,
    'Tous les montants de ton plan dépendent de ce taux.',
    [
      { cle: 'corriger', texte: 'Corriger le taux', style: 'annuler' },
      { cle: 'garder', texte: "C'est juste" },
    ],
  );
  // Only the explicit 'garder' confirms; whatever else `demander` gives back counts as a refusal.
  return choix === 'garder';
}

/** What she has told of her project goes before this setting: without a word, her choice would seem lost. */
function VilleDejaDite({ choisie }: { readonly choisie: string }) {
  const router = useRouter();
  const lieu = useDossier((d) => d.dossier && lieuDuProjet(d.dossier.reponses, choisie));
  // Nothing to explain when there is no project, when no place comes out of its answers, or when
  // that place is the city now chosen. As `choisie` is the draft, the note follows each tap,
  // before saving.
  if (!lieu || lieu === choisie) return null;
  return (
    <>
      <NoteDoc>{`Tu as dit que ton projet est ${situer(lieu)}.`}</NoteDoc>
      <PuceAction
        titre="Changer la province de mon projet"
        onPress={() => router.push(routeQuestion('q_province'))}
      />
    </>
  );
}

const fabrique = fabriqueStyles(({ espace }) => ({
  villes: { flexDirection: 'row', flexWrap: 'wrap', gap: espace.s },
}));
