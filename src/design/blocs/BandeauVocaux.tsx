/*
 * Turns the state of the voice answers into a stack of up to four cards: written and to be
 * checked, waiting to replace an answer, waiting to be written, and lost. The state and the retry
 * and forget actions come from the project store, while opening a question is left to the parent
 * through `onVerifier`. The cards are independent, so several can show at once, always in that
 * order. Each takes its title from `accorder` and its look from `CarteVocaux`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useDossier } from '../../core/projects/useDossier';
import type { Icone } from '../icones/creerIcone';
import * as Icones from '../icones/icones';
import { Bouton } from '../kit/Bouton';
import { Texte } from '../kit/Texte';
import { fabriqueStyles, useStyles } from '../theme/useStyles';
import { useTheme } from '../theme/useTheme';

export interface BandeauVocauxProps {
  /** Shows the question to which this recording belongs. */
  readonly onVerifier: (question: string) => void;
}

/** What became of the answers that she gave by voice. Nothing, when all of them are settled. */
export function BandeauVocaux({ onVerifier }: BandeauVocauxProps) {
  const styles = useStyles(fabrique);
  const { etatVocaux, reessayer, oublierPerdus } = useDossier((d) => ({
    etatVocaux: d.etatVocaux,
    reessayer: d.reessayerVocaux,
    oublierPerdus: d.oublierVocauxPerdus,
  }));
  const { aVerifier, enAttente, remplacements, probleme, perdus } = etatVocaux;
  // Splits the waiting questions in two, so that each is counted on one card only. With c, d, e
  // waiting and d, e as replacements, this gives d, e and the next line gives c. A replacement
  // that is not waiting, such as one already written, is ignored here.
  const nouveaux = enAttente.filter((question) => remplacements.includes(question));
  // `probleme` shows only on the card of this group: when all that waits is a replacement, neither
  // the failure text nor the retry button appears.
  const autres = enAttente.filter((question) => !remplacements.includes(question));
  // A card counts its whole group, but its button opens the first question only; the next one
  // comes up once the store has taken this one off the list.
  const [ecrit] = aVerifier;
  const [nouveau] = nouveaux;
  // Testing `enAttente` covers both groups made from it. The return stands after the hooks, which
  // must run in the same order on each render.
  if (!ecrit && enAttente.length === 0 && perdus === 0) return null;

  return (
    <View style={styles.pile}>
      {ecrit !== undefined && (
        <CarteVocaux
          doux
          icone={Icones.Coche}
          titre={accorder(
            aVerifier.length,
            'Un vocal a été écrit : vérifie-le',
            'vocaux ont été écrits : vérifie-les',
          )}
        >
          <Bouton titre="Vérifier" onPress={() => onVerifier(ecrit)} />
        </CarteVocaux>
      )}
      {nouveau !== undefined && (
        <CarteVocaux
          icone={Icones.Horloge}
          titre={accorder(
            nouveaux.length,
            'Un nouveau vocal attend : garde-le ou garde ta réponse',
            'nouveaux vocaux attendent : garde-les ou garde tes réponses',
          )}
        >
          <Bouton titre="Voir" variante="secondaire" onPress={() => onVerifier(nouveau)} />
        </CarteVocaux>
      )}
      {autres.length > 0 && (
        <CarteVocaux
          icone={Icones.Horloge}
          titre={accorder(
            autres.length,
            'Un vocal attend d’être écrit',
            "vocaux attendent d'être écrits",
          )}
          texte={
            probleme
              ? "On n'a pas réussi pour l'instant. On réessaie quand le réseau revient, ou tu peux réessayer maintenant."
              : 'Dès que le réseau est là, on l’écrit et tu vérifies.'
          }
        >
          {probleme && <Bouton titre="Réessayer" variante="secondaire" onPress={reessayer} />}
        </CarteVocaux>
      )}
      {perdus > 0 && (
        <CarteVocaux
          icone={Icones.TriangleAlerte}
          titre={accorder(perdus, 'Un vocal a été perdu', 'vocaux ont été perdus')}
          texte="Le fichier n’existe plus sur le téléphone. La question te sera posée à nouveau."
        >
          <Bouton titre="D'accord" variante="discret" onPress={oublierPerdus} />
        </CarteVocaux>
      )}
    </View>
  );
}

/**
 * The singular is a full sentence, while the plural starts after the number: 1 gives "Un vocal a
 * été perdu", 2 gives "2 vocaux ont été perdus". Zero would take the plural, but each caller draws
 * its card only for one or more.
 */
function accorder(nombre: number, un: string, plusieurs: string): string {
  return nombre === 1 ? un : `${nombre} ${plusieurs}`;
}

interface CarteVocauxProps {
  readonly icone: Icone;
  readonly titre: string;
  readonly texte?: string;
  /** Good news; the other cards are warnings. */
  readonly doux?: boolean;
  /**
   * May also be `false`, as when there is nothing to retry; React then draws nothing in its place.
   */
  readonly children?: ReactNode;
}

/**
 * `icone` is renamed with a capital because JSX takes a lower-case tag for a built-in element.
 */
function CarteVocaux({ icone: Icone, titre, texte, doux = false, children }: CarteVocauxProps) {
  const { c, taille } = useTheme();
  const styles = useStyles(fabrique);
  // In a style array the later entry wins, so `douce` replaces the warning background and keeps
  // the padding and corners of `carte`.
  return (
    <View style={[styles.carte, doux && styles.douce]}>
      <View style={styles.tete}>
        <View style={styles.icone}>
          <Icone taille={taille.icone.normale} couleur={doux ? c.pos : c.warn} />
        </View>
        <Texte style={styles.titre}>{titre}</Texte>
      </View>
      {texte !== undefined && <Texte style={styles.texte}>{texte}</Texte>}
      {children}
    </View>
  );
}

const fabrique = fabriqueStyles(({ c, espace, rayon, texte }) => ({
  pile: { gap: espace.x10 },
  carte: {
    gap: espace.m,
    padding: espace.l,
    borderRadius: rayon.carte,
    backgroundColor: c.warnBg,
  },
  douce: { backgroundColor: c.greenSoft },
  tete: { flexDirection: 'row', gap: espace.x10 },
  // As high as the first line, whatever the text size.
  icone: { justifyContent: 'center', height: texte.libelle.lineHeight },
  titre: { ...texte.libelle, flex: 1, color: c.ink },
  texte: { ...texte.corpsS, color: c.ink },
}));
