/*
 * The screen where a new project gets its trade. The typed text is the main state: metiersProposes
 * turns it into a search outcome, one trade shown large and a list of tiles, and the headings and
 * messages follow from that outcome. Touching the large result or a tile goes through the same
 * choisir, which starts the project and moves on to the level screen.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { fr, type Modele } from '../../data/schema';
import { useDossier } from '../../core/projects/useDossier';
import { ROUTES } from '../../core/routes';
import { avecNumero, t } from '../../core/texts/textes';
import { EnTete } from '../../design/blocs/EnTete';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import { iconeDuModele } from '../../design/icones/iconesMetier';
import { Ecran } from '../../design/kit/Ecran';
import { Texte } from '../../design/kit/Texte';
import { TexteTitre } from '../../design/kit/TexteTitre';
import { photoDuModele } from '../../design/photos/photos';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { texte } from '../../engine/formulas/format';
import { ChampRecherche } from './ChampRecherche';
import { libelleMetier, metiersProposes } from './metiersProposes';
import { GrilleTuiles } from './GrilleTuiles';
import { ResultatPropose, type Visuel } from './ResultatPropose';
import { TuileMetier } from './TuileMetier';

/**
 * The keys double as the type accepted by dire, so a misspelt key does not compile. {n} is filled
 * in by avecNumero.
 */
const TEXTES = {
  titre: fr('Quel est ton métier ?'),
  sousTitre: fr('Ton plan sera adapté à ton activité.'),
  champ: fr('Ton métier, avec tes mots'),
  exemple: fr('Exemple : je fais du pain'),
  suggere: fr('Suggéré pour toi'),
  liste: fr('Ou choisis dans la liste'),
  trouves: fr('Ce que j’ai trouvé'),
  compteur: fr('{n} métiers'),
  compteurUn: fr('{n} métier'),
  rienTrouve: fr('Je n’ai pas trouvé. Touche le métier le plus proche.'),
  retour: fr('Retour'),
} as const;

/** A new project begins with its trade: in her own words, or from the fifteen. */
export function ChoixMetier() {
  const styles = useStyles(fabrique);
  const router = useRouter();
  const langue = useDossier((d) => d.reglages.langue);
  const commencer = useDossier((d) => d.commencer);
  const [saisie, setSaisie] = useState('');
  // A ref changes at once, whereas state would still read false in a second touch handled before
  // the next render. It is never reset, so one mounted screen starts at most one project.
  const choisi = useRef(false);
  // Derived on each render instead of kept in state, so the results cannot lag behind the text.
  const { recherche, proposition, liste } = metiersProposes(saisie);
  const dire = (cle: keyof typeof TEXTES) => t(langue, TEXTES[cle]);

  const choisir = ({ id }: Modele) => {
    // On a slow phone a second touch comes before the next screen, and would leave an empty project.
    if (choisi.current) return;
    // Set before the project is started, so that a touch arriving from here on is already turned
    // away.
    choisi.current = true;
    commencer(id);
    // Replacing takes this screen out of the history: going back from the level screen does not
    // land on a trade list whose choice is already spent.
    router.replace(ROUTES.niveau);
  };

  // Under three letters there is a large suggestion and the full list. A search that finds
  // something shows its first trade large and again among the tiles, under the "found" heading;
  // one that finds nothing shows the message, no suggestion, and the full list. "ciment" finds one
  // trade, so the counter takes its singular text.
  return (
    <Ecran>
      <EnTete
        titre={dire('titre')}
        sousTitre={dire('sousTitre')}
        retour={{ libelle: dire('retour') }}
      />
      <ChampRecherche
        accessibilityLabel={dire('champ')}
        placeholder={dire('exemple')}
        value={saisie}
        onChangeText={setSaisie}
      />
      {proposition && (
        <SectionDoc titre={dire('suggere')}>
          <ResultatPropose
            {...visuelDe(proposition)}
            titre={libelleMetier(proposition, langue)}
            sousTitre={texte(proposition.description_simple, langue)}
            accessibilityLabel={`${texte(proposition.nom, langue)}. ${texte(proposition.description_simple, langue)}`}
            onPress={() => choisir(proposition)}
          />
        </SectionDoc>
      )}
      {recherche === 'vaine' && <Texte style={styles.vaine}>{dire('rienTrouve')}</Texte>}
      <View style={styles.liste}>
        <View style={styles.tete}>
          <TexteTitre role="heading" variante="titreSection" style={styles.titre}>
            {dire(recherche === 'trouvee' ? 'trouves' : 'liste')}
          </TexteTitre>
          <Texte style={styles.compteur}>
            {avecNumero(dire(liste.length === 1 ? 'compteurUn' : 'compteur'), liste.length)}
          </Texte>
        </View>
        <GrilleTuiles>
          {liste.map((modele) => (
            <TuileMetier
              key={modele.id}
              {...visuelDe(modele)}
              libelle={libelleMetier(modele, langue)}
              accessibilityLabel={texte(modele.nom, langue)}
              onPress={() => choisir(modele)}
            />
          ))}
        </GrilleTuiles>
      </View>
    </Ecran>
  );
}

/**
 * Gives both pictures and leaves the choice to the component that draws them, where a photo comes
 * before an icon.
 */
function visuelDe({ id }: Modele): Visuel {
  return { photo: photoDuModele(id), icone: iconeDuModele(id) };
}

/**
 * The theme's texte is renamed here because the imported texte function has the same name.
 */
const fabrique = fabriqueStyles(({ c, espace, texte: textes }) => ({
  vaine: { ...textes.corps, color: c.warn },
  liste: { gap: espace.m },
  tete: { flexDirection: 'row', alignItems: 'baseline', gap: espace.s },
  titre: { flex: 1 },
  compteur: { ...textes.mini, color: c.muted },
}));
