/*
 * Takes a story she has told and lets her check the facts drawn from it. `useFaits` gives null
 * while the story is read, 'panne' after a failure, or the values with the list of ticked
 * variables, and each case returns its own thread and bar through `cadre`. Once there are facts,
 * ticking, correcting and removing all go through `juger`, which replaces values and ticks
 * together. Everything shown is worked out again from them at each drawing. `onValider` receives
 * the result when she continues, or an empty object if she goes on without facts.
 */
import { useState, type ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import type { Langue, Valeur } from '../../data/schema';
import type { ChampExtraction, QuestionSocle } from '../../data/schema-socle';
import * as Icones from '../../design/icones/icones';
import { Bouton } from '../../design/kit/Bouton';
import { BoutonRond } from '../../design/kit/BoutonRond';
import type { Cadre } from '../../design/kit/cadre';
import { Carte } from '../../design/kit/Carte';
import { Confirmation, Corriger } from '../../design/kit/Confirmation';
import { EnVueAlors } from '../../design/kit/EnVue';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { PareDoubleTouche } from '../../design/kit/PareDoubleTouche';
import { Texte } from '../../design/kit/Texte';
import { useLuDAbord } from '../../design/kit/useLuDAbord';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { useTheme } from '../../design/theme/useTheme';
import type { Reponses } from '../../engine/formulas/reponses';
import { estVide } from '../../engine/interview/questionsProgramme';
import type { Change, Commencee, Monnaie } from '../answers/saisies';
import { Bulle, BulleSimple } from '../conversation/Bulle';
import { LigneConversation } from '../conversation/LigneConversation';
import { enFrancs } from '../inputs/compteNombre';
import { champsDits, ecrireFait, nomDe, reponsesDe, seCorrige, type Champ } from './faitsCompris';
import { FeuilleCorrection } from './FeuilleCorrection';
import { Recit } from './Recit';
import { useFaits, type Demande } from './useFaits';
import { useAttenteLongue } from '../voice/useAttenteLongue';

/** `commencee`: what she has made of the facts when she left. */
export interface ConfirmationExtractionProps extends Demande, Monnaie, Commencee {
  /**
   * The fields that may be shown; they are matched by `variable` with `champsIA` and
   * `rattrapages`.
   */
  readonly extractions: readonly ChampExtraction[];
  /** The short question that asks for a variable when the story did not tell it. */
  readonly rattrapages: Readonly<Record<string, QuestionSocle>>;
  /** How many of those questions will follow once these values are saved. */
  readonly aDemander: (valeurs: Reponses) => number;
  readonly langue: Langue;
  readonly change: Change;
  /** By `cleExtraction`; empty when the server could not be reached. */
  readonly onValider: (valeurs: Reponses) => void;
  readonly cadre: Cadre;
}

/** Shows what the server understood of a story, for her to confirm, correct or remove. */
export function ConfirmationExtraction({
  recit,
  extractions,
  champsIA,
  rattrapages,
  aDemander,
  apiUrl,
  langue,
  change,
  commencee,
  onSaisir,
  onValider,
  cadre,
  ...monnaie
}: ConfirmationExtractionProps) {
  // With a `commencee`, the facts start as she left them and the server is not asked again.
  // `onSaisir` is handed what has to be given back for that.
  const [faits, setFaits] = useFaits({ apiUrl, recit, champsIA }, { commencee, onSaisir });
  // Closing takes two steps. `fermer` turns `ouverte` off while the sheet stays mounted with its
  // field; `onFerme` then clears the state, which unmounts it. Clearing it at once would take the
  // sheet away before it could close.
  const [corrige, setCorrige] = useState<{ champ: Champ; ouverte: boolean } | null>(null);
  // Counts only while nothing has come back. Like the other hooks, it must stay above the early
  // returns.
  const attenteLongue = useAttenteLongue(faits === null);
  const styles = useStyles(fabrique);
  // Shared by the failure and the long wait: the empty object says that no fact was learnt.
  const continuer = <Bouton titre="Continuer" onPress={() => onValider({})} />;

  // `aDemander({})` counts the questions that follow when the story has given nothing, which
  // decides whether the message announces some or only says that the story is kept.
  if (faits === 'panne') {
    return cadre({
      fil: (
        <>
          <Recit texte={recit} />
          <EnVueAlors moment={faits}>
            <BulleSimple texte={SANS_RESEAU[aDemander({}) > 0 ? 'suite' : 'fin']} />
          </EnVueAlors>
        </>
      ),
      barre: continuer,
    });
  }
  // After a long wait "Continuer" joins the loading button and does not replace it: the call is
  // still running, and its reply or failure still changes the screen if she stays.
  if (faits === null) {
    return cadre({
      fil: (
        <>
          <Recit texte={recit} />
          <Lecture />
        </>
      ),
      barre: (
        <>
          <Bouton chargement titre={LECTURE} />
          {attenteLongue && continuer}
        </>
      ),
    });
  }

  const { valeurs, coches } = faits;
  // Joins three sources by `variable`. `rattrapage` and `elements` are undefined for a field that
  // the other two do not mention, so code that uses them has to allow for it.
  const champs = extractions.map((champ) => ({
    ...champ,
    rattrapage: rattrapages[champ.variable],
    elements: champsIA.find(({ variable }) => variable === champ.variable)?.elements,
  }));
  const dits = champsDits(champs, valeurs);
  // Counted among the facts shown, not from `coches.length`, so a tick on a variable that is no
  // longer listed cannot push the count above the total.
  const confirmes = dits.filter(({ variable }) => coches.includes(variable)).length;
  // Ticks play no part here: a fact she never touched is sent too, and a removed one goes as null,
  // such as `'x:compte': null`.
  const reponses = reponsesDe(champs, valeurs);
  // Follows each correction at once: with three facts found and one removed, it goes from 0 to 1
  // and the notice appears.
  const manquent = aDemander(reponses);

  // Sets one variable's value and tick in a single update. An empty value becomes null, the same
  // as a removal. The variable is first taken out of `coches` and then added if confirmed, so it
  // is never there twice: with `['nom', 'apport']`, confirming `nom` gives `['apport', 'nom']`,
  // and unticking it gives `['apport']`.
  const juger = ({ variable }: Champ, valeur: Valeur, confirme: boolean) =>
    setFaits({
      valeurs: { ...valeurs, [variable]: estVide(valeur) ? null : valeur },
      coches: [...coches.filter((autre) => autre !== variable), ...(confirme ? [variable] : [])],
    });
  // The `&&` leaves a state that is already cleared as null, and does not build a half-filled one.
  const fermer = () => setCorrige((ouvert) => ouvert && { ...ouvert, ouverte: false });

  // Two keys matter below. `PareDoubleTouche` is keyed by the number of facts, so a new one mounts
  // whenever a line disappears. The sheet is keyed by variable, because it reads its starting
  // value only when it mounts; without the key, another field could open on the previous one's
  // text.
  return cadre({
    fil: (
      <>
        <Recit texte={recit} />
        <EnVueAlors moment="compris" style={styles.compris}>
          {dits.length === 0 ? (
            <Consigne>{RIEN_TROUVE[manquent > 0 ? 'suite' : 'fin']}</Consigne>
          ) : (
            <>
              <Consigne>
                <Texte style={styles.fort}>Voici ce que j&apos;ai compris.</Texte> Touche la coche
                si c&apos;est juste.
              </Consigne>
              <GroupeLignes>
                {dits.map((champ) => (
                  <Fait
                    key={champ.variable}
                    champ={champ}
                    valeur={valeurs[champ.variable]!}
                    langue={langue}
                    change={change}
                    confirme={coches.includes(champ.variable)}
                    onCocher={(oui) => juger(champ, valeurs[champ.variable]!, oui)}
                    onCorriger={() => setCorrige({ champ, ouverte: true })}
                    onRetirer={() => juger(champ, null, false)}
                  />
                ))}
              </GroupeLignes>
              {manquent > 0 && <Manque nombre={manquent} />}
            </>
          )}
        </EnVueAlors>
        <PareDoubleTouche key={dits.length} />
      </>
    ),
    barre: (
      <>
        <Bouton
          titre={dits.length > 0 ? `${confirmes}/${dits.length} · Continuer` : 'Continuer'}
          onPress={() => onValider(reponses)}
        />
        {corrige && (
          <FeuilleCorrection
            key={corrige.champ.variable}
            {...monnaie}
            champ={corrige.champ}
            valeur={valeurs[corrige.champ.variable] ?? ''}
            langue={langue}
            change={change}
            visible={corrige.ouverte}
            onGarder={(valeur) => {
              // A corrected value is ticked as well, so she need not confirm what she has just
              // typed: 0/3 becomes 1/3.
              juger(corrige.champ, valeur, true);
              fermer();
            }}
            onRetirer={() => {
              // Writes null and does not drop the key, so that the removal itself reaches
              // `onValider` and can override an earlier value.
              juger(corrige.champ, null, false);
              fermer();
            }}
            onFermer={fermer}
            onFerme={() => setCorrige(null)}
          />
        )}
      </>
    ),
  });
}

/**
 * Used by both the bubble and the loading button, so they say the same thing.
 */
const LECTURE = 'On lit ton récit…';

/** "fin": she has told by hand already what the story's questions would ask. */
const SANS_RESEAU = {
  suite:
    'Pas de réseau pour comprendre ton récit maintenant. On te pose quelques questions courtes à la place.',
  fin: 'Pas de réseau pour comprendre ton récit maintenant. Il est gardé. Si quelque chose a changé, corrige aussi tes autres réponses.',
};
/**
 * "suite" when questions follow, "fin" when none do.
 */
const RIEN_TROUVE = {
  suite: "On n'a rien trouvé de précis : on te pose quelques questions.",
  fin: "On n'a rien trouvé de précis. Ton récit est gardé.",
};

function Lecture() {
  const { c } = useTheme();
  const styles = useStyles(fabrique);
  return (
    <Bulle>
      <View style={styles.lecture}>
        <ActivityIndicator color={c.green} />
        <Texte style={styles.corps}>{LECTURE}</Texte>
      </View>
    </Bulle>
  );
}

/**
 * A component of its own, so `useLuDAbord` starts when the instruction appears, after the reading,
 * and not when the screen does. Both hooks sit inside the JSX but run at each drawing, so their
 * order holds.
 */
function Consigne({ children }: { readonly children: ReactNode }) {
  return (
    <Texte ref={useLuDAbord()} style={useStyles(fabrique).corps}>
      {children}
    </Texte>
  );
}

interface FaitProps extends Pick<ConfirmationExtractionProps, 'langue' | 'change'> {
  readonly champ: Champ;
  readonly valeur: Valeur;
  readonly confirme: boolean;
  /**
   * Receives the state she wants, not the present one.
   */
  readonly onCocher: (oui: boolean) => void;
  readonly onCorriger: () => void;
  readonly onRetirer: () => void;
}

/**
 * One fact with its actions. Once confirmed, it hides the button to correct or remove it: she has
 * to untick first, which keeps the value.
 */
function Fait({
  champ,
  valeur,
  langue,
  change,
  confirme,
  onCocher,
  onCorriger,
  onRetirer,
}: FaitProps) {
  const nom = nomDe(champ, langue);
  const ecrit = ecrireFait(champ, valeur, langue);
  // A fact that `seCorrige` accepts opens the sheet; another can only be removed. In the tests the
  // amount gets "Corriger" and the yes-or-no gets the cross.
  const autre = seCorrige(champ) ? (
    <Corriger libelle={`Corriger : ${nom}`} onPress={onCorriger} />
  ) : (
    <BoutonRond
      icone={Icones.Croix}
      variante="surface2"
      accessibilityLabel={`Ce n'est pas ça : ${nom}`}
      onPress={onRetirer}
    />
  );
  // An amount is held in dollars and followed by its value in francs: 500 at a rate of 2800 reads
  // "500 $ (≈ 1 400 000 FC)".
  return (
    <LigneConversation
      petit={nom}
      // She may have said it in francs.
      grand={champ.type === 'montant' ? `${ecrit} (${enFrancs(valeur, change)})` : ecrit}
      confirme={confirme}
      actions={
        <>
          {!confirme && autre}
          <Confirmation
            confirme={confirme}
            libelleConfirmer={`Oui, c'est ça : ${nom}`}
            motConfirme="Confirmé"
            onBasculer={() => onCocher(!confirme)}
          />
        </>
      }
    />
  );
}

/**
 * Drawn only from 1 upwards, so the singular sentence can have its number written in.
 */
function Manque({ nombre }: { readonly nombre: number }) {
  const styles = useStyles(fabrique);
  return (
    <Carte pad ton="doux">
      <Texte style={styles.corps}>
        {nombre > 1
          ? `Il manque ${nombre} informations : on te les demande juste après, en questions courtes.`
          : 'Il manque 1 information : on te la demande juste après, en une question courte.'}
      </Texte>
    </Carte>
  );
}

/**
 * `flexShrink` on `corps` lets the reading text wrap beside the spinner instead of overflowing the
 * row.
 */
const fabrique = fabriqueStyles(({ c, espace, poids, texte }) => ({
  compris: { gap: espace.l },
  lecture: { flexDirection: 'row', alignItems: 'center', gap: espace.x10 },
  corps: { ...texte.corps, flexShrink: 1, color: c.ink },
  fort: { fontWeight: poids.gras },
}));
