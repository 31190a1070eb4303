import { Bouton } from '../design/kit/Bouton';
import { NOM_FAIT, type ConditionsPret, type FaitPret } from '../engine/finances/pret';
import { questionsProgramme, type Programme } from '../engine/interview/questionsProgramme';

export interface DireLePretProps {
  readonly pret: Pick<ConditionsPret, 'manquants'>;
  readonly programme: Programme;
  readonly onDire: (question: string) => void;
}

const VARIABLES: Readonly<Record<FaitPret, string>> = {
  montant: 'montant_sollicite_usd',
  taux: 'taux_pret_annuel',
  duree: 'duree_pret_mois',
};

/**
 * Leads to the first fact that the loan lacks. The interview asks for a rate only of those who were
 * offered one, and has often ended before a lender names his.
 */
export function DireLePret({ pret: { manquants }, programme, onDire }: DireLePretProps) {
  const [fait] = manquants;
  const posee =
    fait &&
    questionsProgramme(programme).find(({ question }) => question.variable === VARIABLES[fait]);
  return posee ? (
    <Bouton
      titre={`Dire ${NOM_FAIT[fait]} du prêt`}
      variante="surface"
      onPress={() => onDire(posee.question.id)}
    />
  ) : null;
}
