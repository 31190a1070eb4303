/*
 * Lets the user look over an analysed table and drop whole periods before confirming it. The
 * analysis comes in ready made and is never altered: the screen only remembers which periods are
 * set aside, and filters the lines when the confirm button is pressed. Refused rows are summed up
 * above the periods. Saving belongs to the parent, which reports back through erreur and occupe.
 */
import { useState } from 'react';
import { Avis } from '../../design/blocs/Avis';
import { Encart } from '../../design/blocs/Encart';
import { EnTete } from '../../design/blocs/EnTete';
import { Bouton } from '../../design/kit/Bouton';
import { Ecran } from '../../design/kit/Ecran';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Texte } from '../../design/kit/Texte';
import { fabriqueStyles, useStyles } from '../../design/theme/useStyles';
import type { ErreurImport } from '../../engine/finances/importChiffres';
import type { LigneChiffres } from '../../engine/finances/rubriquesImport';
import { LignePeriode } from './LignePeriode';
import { messageErreur, sansPeriodes, type AnalyseChiffres } from './tableauReels';

export interface VueVerifierProps {
  readonly analyse: AnalyseChiffres;
  readonly erreur: string;
  readonly occupe: boolean;
  /**
   * Receives only the lines of the periods that are still in, in the order in which they were
   * read.
   */
  readonly onGarder: (lignes: readonly LigneChiffres[]) => void;
  readonly onAutreFichier: () => void;
}

/** What was read, a period at a time, before anything is kept. */
export function VueVerifier({
  analyse: { lignes, erreurs, periodes },
  erreur,
  occupe,
  onGarder,
  onAutreFichier,
}: VueVerifierProps) {
  const styles = useStyles(fabrique);
  // Keys of the periods set aside. It starts empty, so everything that was read is kept unless the
  // user takes it out.
  const [ecartees, setEcartees] = useState<ReadonlySet<string>>(new Set());
  const basculer = (periode: string) => {
    // React compares state by reference: changing the current set in place would not redraw the
    // rows, hence the copy.
    const apres = new Set(ecartees);
    // Set.delete answers true when the key was there, so one call both tests and removes. A first
    // press on "2025" adds it, a second one takes it out again.
    if (!apres.delete(periode)) apres.add(periode);
    setEcartees(apres);
  };
  // Only keys from periodes enter ecartees, so equal sizes mean that no period is left, and the
  // confirm button is disabled rather than handing over an empty list.
  return (
    <Ecran
      pied={
        <>
          <Avis texte={erreur} />
          <Bouton
            titre="Oui, c’est mes chiffres"
            chargement={occupe}
            desactive={ecartees.size === periodes.length}
            onPress={() => onGarder(sansPeriodes(lignes, ecartees))}
          />
          <Bouton
            titre="Non, choisir un autre fichier"
            variante="secondaire"
            onPress={onAutreFichier}
          />
        </>
      }
    >
      <EnTete
        long
        titre="Vérifier tes chiffres"
        sousTitre={`J’ai trouvé ${periodes.length} ${periodes.length === 1 ? 'période' : 'périodes'}.`}
        retour={{ libelle: 'Retour' }}
      />
      <Texte style={styles.texte}>
        Rien n’est gardé avant que tu confirmes. Tu peux retirer une période.
      </Texte>
      {erreurs.length > 0 && <LignesRefusees erreurs={erreurs} />}
      <GroupeLignes>
        {periodes.map((resume) => (
          <LignePeriode
            key={resume.periode}
            resume={resume}
            ecartee={ecartees.has(resume.periode)}
            onBasculer={() => basculer(resume.periode)}
          />
        ))}
      </GroupeLignes>
    </Ecran>
  );
}

const ERREURS_LISTEES = 8;

function LignesRefusees({ erreurs }: { readonly erreurs: readonly ErreurImport[] }) {
  // Zero or negative when the faults all fit, in which case no closing count is shown. With 11
  // faults, 8 are written out and the last entry says "… et 3 autres."
  const autres = erreurs.length - ERREURS_LISTEES;
  // One row may have several faults.
  const lignes = new Set(erreurs.map(({ ligne }) => ligne)).size;
  const titre = lignes === 1 ? 'ligne n’est pas prise' : 'lignes ne sont pas prises';
  return (
    <Encart
      texte={`${lignes} ${titre}`}
      lignes={[
        ...erreurs.slice(0, ERREURS_LISTEES).map(messageErreur),
        ...(autres > 0 ? [`… et ${autres} autres.`] : []),
        'Ce qui n’est pas pris ne comptera pas dans tes dépenses.',
      ]}
    />
  );
}

const fabrique = fabriqueStyles(({ c, texte }) => ({
  texte: { ...texte.corps, color: c.ink },
}));
