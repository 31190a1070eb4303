/*
 * Lets her answer aloud or on the keyboard and check the text before it counts. One call to
 * `useVocal` holds the state, and its result goes to two parts: the thread, which shows what there
 * is to hear or read, and the bar, which offers the actions of the current step. Both are handed
 * to `cadre`, which places them on the screen. The step decides what each part draws, and the
 * bar's actions change the step in turn. `onValider` receives either the trimmed text or the
 * marker for a recording to be written later.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useHorsLigne } from '../../core/etatTelephone';
import { BarreVocale, EnvoiVocal } from '../../design/blocs/BarreVocale';
import { ChampFeuille } from '../../design/blocs/ChampFeuille';
import { LienPied } from '../../design/blocs/LienPied';
import { LienSeul } from '../../design/blocs/LienSeul';
import { PiedLiens } from '../../design/blocs/PiedLiens';
import * as Icones from '../../design/icones/icones';
import { Badge } from '../../design/kit/Badge';
import { Bouton } from '../../design/kit/Bouton';
import type { Cadre } from '../../design/kit/cadre';
import { useBlocEnVue } from '../../design/kit/Defilement';
import { EnVueAlors } from '../../design/kit/EnVue';
import { PareDoubleTouche } from '../../design/kit/PareDoubleTouche';
import { Texte } from '../../design/kit/Texte';
import { useLuDAbord } from '../../design/kit/useLuDAbord';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import { texteDit, VOCAL_EN_ATTENTE } from '../../engine/formulas/reponses';
import type { Saisie } from '../answers/saisies';
import { Recit } from '../facts/Recit';
import { EnregistrementEnCours } from './EnregistrementEnCours';
import { NoteVocale } from './NoteVocale';
import type { EtatVocal } from './etatVocal';
import { useAttenteLongue } from './useAttenteLongue';
import { useVocal, type Vocal, type VocalProps } from './useVocal';
import { VocalGarde } from './VocalGarde';

/** Stays the same widget for as long as its question shows: `proposition` may arrive under her hands. */
export interface SaisieVocaleProps extends VocalProps, Saisie {
  /** Drops the recording that waits to replace her earlier answer. */
  readonly onGarderAncienne?: () => void;
  /**
   * A function that receives the thread and the bar and returns the screen around them.
   */
  readonly cadre: Cadre;
}

/** An answer that she tells in her own words, aloud or on the keyboard. */
export function SaisieVocale({ cadre, onValider, onGarderAncienne, ...reste }: SaisieVocaleProps) {
  // Called here, above both parts, so that they share one state; a call in each would give two
  // recordings that know nothing of each other.
  const vocal = useVocal(reste);
  // An earlier answer is passed down only while `onGarderAncienne` exists; otherwise `precedente`
  // is empty and the thread leaves it out. The changing key mounts `PareDoubleTouche` anew at each
  // step.
  return cadre({
    fil: (
      <Fil
        vocal={vocal}
        uri={reste.vocal}
        precedente={onGarderAncienne ? texteDit(reste.valeur) : ''}
      />
    ),
    barre: (
      <>
        <Barre vocal={vocal} onValider={onValider} />
        {onGarderAncienne && (
          <Bouton
            variante="discret"
            titre="Garder ma réponse précédente"
            onPress={onGarderAncienne}
          />
        )}
        <PareDoubleTouche key={vocal.etape} />
      </>
    ),
  });
}

interface FilProps {
  readonly vocal: Vocal;
  readonly uri: string | undefined;
  /** Her answer, which a recording waits to replace: she chooses between them. */
  readonly precedente: string;
}

function Fil({ vocal, uri, precedente }: FilProps) {
  const { etat, etape, prise, saisir } = vocal;
  const styles = useStyles(fabrique);
  // The step at mount, frozen because the setter is dropped. A step is brought into view when it
  // differs from this one, except that the text step counts only when `trouve` is set. Opened on
  // 'repos', the thread passes '' as its moment, then 'ecoute' once she speaks, and '' again if
  // she comes back.
  const [premiere] = useState(etape);
  // A long question leaves no room under it on a small phone: she would confirm a text unseen.
  const aMontrer = etape === 'texte' ? etat.trouve !== null : etape !== premiere;
  // True when no child below would draw anything. A new kind of content shown at rest has to be
  // added here too, or it would stay hidden.
  const vide = etape === 'repos' && !etat.texte.trim() && uri === undefined && !etat.note;
  // The live recording and the kept one exclude each other through `prise`: while she speaks
  // again, the old recording is not offered for listening. The earlier answer appears at the two
  // steps where there is something to compare it with.
  return (
    <EnVueAlors moment={aMontrer ? etape : ''} style={[styles.fil, vide && styles.vide]}>
      {etape === 'repos' && etat.texte.trim() !== '' && <Recit texte={etat.texte.trim()} />}
      {prise && <EnregistrementEnCours prise={prise} />}
      {!prise && uri !== undefined && (
        <VocalGarde
          uri={uri}
          secondes={etat.secondes}
          legende={etape === 'envoi' ? ECRITURE : undefined}
        />
      )}
      {etape === 'garde' && etat.attendu && (
        <Badge
          ton="ocre"
          icone={Icones.Horloge}
          texte="Gardé sur ton téléphone · part dès que le réseau revient"
        />
      )}
      {etape === 'texte' && etat.trouve === 'transcrit' && (
        <Badge icone={Icones.Coche} texte="Écouté et transcrit" />
      )}
      {etat.note && <NoteVocale probleme={etat.note} />}
      {etape === 'texte' && <Reponse texte={etat.texte} trouve={etat.trouve} onChange={saisir} />}
      {precedente !== '' && (etape === 'garde' || etape === 'texte') && (
        <>
          <Texte style={styles.consigne}>Ta réponse précédente :</Texte>
          <Recit texte={precedente} />
        </>
      )}
    </EnVueAlors>
  );
}

/**
 * Shared by the caption under the recording and the loading button in the bar, so both say the
 * same while the server writes.
 */
const ECRITURE = 'On écrit ton vocal…';

interface ReponseProps {
  readonly texte: string;
  readonly trouve: EtatVocal['trouve'];
  readonly onChange: (texte: string) => void;
}

/**
 * The sentence above the field follows the origin of the text: transcribed, already there, or
 * still to be written. The keyboard opens by itself when `trouve` is null; a text that was found
 * leaves it closed, so that she can read first.
 */
function Reponse({ texte, trouve, onChange }: ReponseProps) {
  const styles = useStyles(fabrique);
  // `bloc` marks the whole block and `suivre` is spread on the field; both come from the same hook
  // and have to be used together.
  const { bloc, suivre } = useBlocEnVue();
  // Written out, it comes while nobody touches anything.
  const luDAbord = useLuDAbord();
  return (
    <View ref={bloc} style={styles.reponse}>
      <Texte ref={luDAbord} style={styles.consigne}>
        {trouve === 'transcrit' ? (
          <>
            <Texte style={styles.fort}>Voilà ce qu&apos;on a compris de ton vocal.</Texte> Corrige
            si besoin :
          </>
        ) : texte ? (
          'Vérifie ta réponse :'
        ) : (
          'Écris ta réponse :'
        )}
      </Texte>
      <ChampFeuille
        long
        // She has just asked to write.
        autoFocus={trouve === null}
        value={texte}
        onChangeText={onChange}
        {...suivre}
        accessibilityLabel="Ta réponse"
        style={styles.champ}
      />
    </View>
  );
}

interface BarreProps {
  readonly vocal: Vocal;
  readonly onValider: SaisieVocaleProps['onValider'];
}

/**
 * The hooks run before the switch, at each step, because React needs them in the same order on
 * every render.
 */
function Barre({ vocal, onValider }: BarreProps) {
  const { etat, etape, parler, envoyer, effacer, ecrire, signaler } = vocal;
  const horsReseau = useHorsLigne();
  const attenteLongue = useAttenteLongue(etape === 'envoi');
  // Trimmed once for the test and for the answer, so a text made of blanks can neither be
  // confirmed nor kept.
  const texte = etat.texte.trim();
  // The ways on without a transcription, used for a kept recording and for a sending that drags
  // on. Continuing answers with `VOCAL_EN_ATTENTE` in place of a text.
  const suite = (
    <>
      <Bouton
        variante="secondaire"
        titre="Continuer, on l'écrira plus tard"
        onPress={() => onValider(VOCAL_EN_ATTENTE)}
      />
      <PiedLiens>
        <LienPied titre="Parler à nouveau" icone={Icones.Micro} onPress={parler} />
        <LienPied vert titre="Écrire ma réponse" icone={Icones.Clavier} onPress={ecrire} />
      </PiedLiens>
    </>
  );
  switch (etape) {
    // "Parler à nouveau" only signals 'reparler' here, which changes the step without opening the
    // microphone; in `suite` the same words call `parler` directly.
    case 'texte':
      return (
        <>
          <Bouton
            titre="C'est juste"
            icone={Icones.Coche}
            desactive={!texte}
            onPress={() => onValider(texte)}
          />
          <LienSeul
            titre="Parler à nouveau"
            icone={Icones.Micro}
            onPress={() => signaler({ type: 'reparler' })}
          />
        </>
      );
    case 'ecoute':
      return <EnvoiVocal onEffacer={effacer} onEnvoyer={envoyer} />;
    // The loading button has no action, so without `suite` a slow network would hold her on this
    // step.
    case 'envoi':
      return (
        <>
          <Bouton chargement titre={ECRITURE} />
          {attenteLongue && suite}
        </>
      );
    case 'garde':
      return suite;
    // A text may already be there at rest, from an earlier answer; she can then keep it as it is
    // without opening the field.
    case 'repos':
      return (
        <>
          <BarreVocale
            horsReseau={horsReseau}
            onMicro={parler}
            onClavier={ecrire}
            onEffacer={effacer}
            onEnvoyer={envoyer}
          />
          {texte !== '' && (
            <LienSeul
              titre="Garder ma réponse"
              icone={Icones.Coche}
              onPress={() => onValider(texte)}
            />
          )}
        </>
      );
  }
}

const fabrique = fabriqueStyles(({ c, espace, poids, texte }) => ({
  fil: { gap: espace.l },
  // Or the thread would leave it a gap.
  vide: { display: 'none' },
  reponse: { gap: espace.l },
  consigne: { ...texte.corpsL, color: c.ink },
  fort: { fontWeight: poids.gras },
  champ: { borderColor: c.green },
}));
