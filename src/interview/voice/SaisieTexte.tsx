import type { ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { Aide } from '../../design/blocs/Aide';
import { Avis } from '../../design/blocs/Avis';
import { ChampBorde } from '../../design/blocs/ChampBorde';
import { Micro } from '../../design/blocs/Micro';
import { Bouton } from '../../design/kit/Bouton';
import { PareDoubleTouche } from '../../design/kit/PareDoubleTouche';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { DicteeChamp, SaisieTexteProps } from '../answers/saisies';
import { useSaisie } from '../answers/useSaisie';
import { texteDuChamp } from '../answers/valeurReponse';
import { useAttenteLongue } from './useAttenteLongue';
import { useDictee } from './useDictee';

/** A short answer in writing. */
export function SaisieTexte({ dictee, ...saisie }: SaisieTexteProps) {
  return dictee ? <ChampDicte {...saisie} dictee={dictee} /> : <ChampEcrit {...saisie} />;
}

function ChampEcrit({ onValider, note, ...ecrit }: SaisieTexteProps) {
  const [texte, changer] = useTexte(ecrit);
  return <Champ texte={texte} onChange={changer} onValider={onValider} aide={note} />;
}

/** The same, which she may also say. */
export function ChampDicte({
  onValider,
  dictee,
  note = 'Écris, ou touche le micro pour dicter',
  ...ecrit
}: SaisieTexteProps & { readonly dictee: DicteeChamp }) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  const [texte, changer] = useTexte(ecrit);
  const { enregistrement, travail, message, basculer } = useDictee(dictee, (dit) =>
    changer((avant) => `${avant.trim()} ${dit}`.trim()),
  );
  const attenteLongue = useAttenteLongue(travail);
  return (
    <>
      <Champ
        texte={texte}
        onChange={changer}
        onValider={onValider}
        occupe={enregistrement || (travail && !attenteLongue)}
        aide={enregistrement ? "Je t'écoute. Touche le micro quand tu as fini." : note}
        message={message}
        droite={
          travail ? (
            <View style={styles.attente}>
              <ActivityIndicator color={c.green} size={taille.icone.grande} />
            </View>
          ) : (
            <Micro
              taille="recherche"
              etat={enregistrement ? 'enregistrement' : 'repos'}
              accessibilityLabel={enregistrement ? 'Arrêter la dictée' : 'Dicter'}
              onPress={basculer}
            />
          )
        }
      />
      <PareDoubleTouche key={String(enregistrement)} />
    </>
  );
}

function useTexte({ valeur, commencee, onSaisir }: Omit<SaisieTexteProps, 'onValider'>) {
  return useSaisie(() => texteDuChamp(commencee) || texteDuChamp(valeur), onSaisir);
}

interface ChampProps {
  readonly texte: string;
  readonly onChange: (texte: string) => void;
  readonly onValider: (texte: string) => void;
  /** More text may still come. */
  readonly occupe?: boolean;
  readonly aide?: string;
  readonly message?: string;
  readonly droite?: ReactNode;
}

function Champ({ texte, onChange, onValider, occupe = false, aide, message, droite }: ChampProps) {
  const styles = useStyles(fabrique);
  const propre = texte.trim();
  const desactive = !propre || occupe;
  const valider = () => onValider(propre);
  return (
    <>
      <ChampBorde
        aria-label="Ta réponse"
        autoCorrect={false}
        returnKeyType="done"
        value={texte}
        onChangeText={onChange}
        onSubmitEditing={desactive ? undefined : valider}
        droite={droite}
        styleCadre={droite !== undefined && styles.avecMicro}
      />
      <Avis texte={message} />
      <Bouton titre="Valider" desactive={desactive} onPress={valider} />
      {aide !== undefined && <Aide texte={aide} />}
    </>
  );
}

const fabrique = fabriqueStyles(({ espace, taille }) => ({
  avecMicro: { paddingRight: espace.x6 },
  attente: {
    alignItems: 'center',
    justifyContent: 'center',
    width: taille.microRecherche,
    height: taille.microRecherche,
  },
}));
