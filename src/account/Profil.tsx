/*
 * Shows, read-only, the identity from `useIdentite` and the facts the dossier holds: language,
 * town and the trade of the current project. The note under the header depends on whether she is
 * connected, since the name and e-mail come from the account. The rows are given no press handler,
 * so changes have to be made elsewhere.
 */
import { LANGUES, t } from '../core/texts/textes';
import { useDossier } from '../core/projects/useDossier';
import { BadgeUtilisateur } from '../design/blocs/BadgeUtilisateur';
import { EnTete } from '../design/blocs/EnTete';
import { LigneAction } from '../design/blocs/LigneAction';
import { NoteDoc } from '../design/blocs/NoteDoc';
import { SectionDoc } from '../design/blocs/SectionDoc';
import * as Icones from '../design/icones/icones';
import { Ecran } from '../design/kit/Ecran';
import { GroupeLignes } from '../design/kit/GroupeLignes';
import { useIdentite } from './identite';

/** What the app knows of her. Nothing changes here. */
export function Profil() {
  // The badge takes `nom` and the header takes `titre`. A null e-mail becomes undefined, which
  // leaves the header without a subtitle.
  const { connecte, nom, email, titre } = useIdentite();
  const langue = useDossier((d) => d.reglages.langue);
  const ville = useDossier((d) => d.params.ville);
  // Without a current trade the whole row is left out, rather than shown with an empty value.
  const modele = useDossier((d) => d.modele);
  return (
    <Ecran>
      <EnTete
        long
        titre={titre}
        sousTitre={email ?? undefined}
        retour={{ libelle: 'Retour' }}
        avant={<BadgeUtilisateur nom={nom} connecte={connecte} />}
      />
      <NoteDoc>
        {connecte
          ? 'Ton nom et ton e-mail viennent de ton compte Quorvel. Ils ne se changent pas ici.'
          : 'Tu n’as pas de compte : rien de personnel n’est gardé, à part ce que tu racontes.'}
      </NoteDoc>
      <SectionDoc titre="Ce que je sais de toi">
        <GroupeLignes>
          <LigneAction titre="Langue" icone={Icones.Globe} valeur={LANGUES[langue]} />
          <LigneAction titre="Lieu" icone={Icones.Maison} valeur={ville} />
          {modele && (
            <LigneAction
              titre="Métier du projet en cours"
              icone={Icones.Crayon}
              valeur={t(langue, modele.nom)}
            />
          )}
        </GroupeLignes>
      </SectionDoc>
    </Ecran>
  );
}
