/*
 * Gathers the projects in a list, splits them into one current project and the others, and gives
 * both the same handlers. The open project comes from the shared dossier store, and the paths for
 * resuming, upgrading or starting a project come from useChemins. Resuming and upgrading go
 * straight to those paths, while a request to delete only stores the project locally and raises a
 * sheet. If the screen is in view and no project is open, an effect opens the current one.
 */
import { useEffect, useState } from 'react';
import { useEnVue } from '../../core/partage';
import { useDossier } from '../../core/projects/useDossier';
import type { ResumeProjet } from '../../core/projects/projets';
import { prenomDe } from '../../core/session/jetons';
import { useSession } from '../../core/session/useSession';
import { t } from '../../core/texts/textes';
import { BandeauMemoire } from '../../design/blocs/BandeauMemoire';
import { BandeauVocaux } from '../../design/blocs/BandeauVocaux';
import { CarteMiseAJour } from '../../design/blocs/CarteMiseAJour';
import { EnTete } from '../../design/blocs/EnTete';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { iconeDuModele } from '../../design/icones/iconesMetier';
import { Bouton } from '../../design/kit/Bouton';
import { Ecran } from '../../design/kit/Ecran';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { BoutonLangue } from './BoutonLangue';
import { CarteProjet } from './CarteProjet';
import { FeuilleSuppression } from './FeuilleSuppression';
import { LigneProjet } from './LigneProjet';
import { RaccourcisProjet } from './RaccourcisProjet';
import { TEXTES_ACCUEIL } from './textesAccueil';
import { useChemins } from './useChemins';

/** The home screen of someone who has told something already. */
export function MesProjets({ projets }: { readonly projets: readonly ResumeProjet[] }) {
  const chemins = useChemins();
  const nom = useSession((s) => s.utilisateur?.nom);
  const enVue = useEnVue();
  const ouvertId = useDossier((d) => d.dossier?.id);
  const ouvrirProjet = useDossier((d) => d.ouvrirProjet);
  const langue = useDossier((d) => d.reglages.langue);
  const ville = useDossier((d) => d.params.ville);
  // Undefined until the first request to delete. Closing only turns visible to false and keeps
  // projet, so the sheet stays mounted and still has its project while it is hidden.
  const [suppression, setSuppression] = useState<{
    readonly projet: ResumeProjet;
    readonly visible: boolean;
  }>();

  const prenom = prenomDe(nom);
  const bonjour = t(langue, TEXTES_ACCUEIL.mbote);
  // With projects A, B and C and B open, courant is B and autres is A and C. With none open, or an
  // open id that is not in the list, courant is A. An empty list leaves it undefined, and the card
  // is not drawn.
  const courant = projets.find(({ id }) => id === ouvertId) ?? projets[0];
  const autres = projets.filter((projet) => projet !== courant);

  // None is open after a deletion, or a new project that she did not begin. The other tabs speak of the
  // open one: they would tell her that she has told nothing.
  const aOuvrir = enVue && ouvertId === undefined ? courant?.id : undefined;
  // Once the opening has set ouvertId, aOuvrir falls back to undefined and the effect has nothing
  // more to do. Its dependency is an id and not the project object, so a refreshed list with the
  // same first project does not open it again.
  useEffect(() => {
    if (aOuvrir !== undefined) void ouvrirProjet(aOuvrir);
  }, [aOuvrir, ouvrirProjet]);

  // Shared by the card and the rows, so that both offer the same actions. onSupprimer deletes
  // nothing itself: it replaces whatever project the sheet held before.
  const actions = (projet: ResumeProjet) => ({
    projet,
    langue,
    onReprendre: () => void chemins.reprendre(projet),
    onMonter: () => void chemins.monter(projet),
    onSupprimer: () => setSuppression({ projet, visible: true }),
  });

  return (
    <Ecran>
      <EnTete
        long
        titre={prenom ? `${bonjour}, ${prenom}` : bonjour}
        sousTitre={ville}
        droite={<BoutonLangue />}
      />
      <BandeauMemoire />
      <CarteMiseAJour />
      {courant && (
        <>
          <CarteProjet {...actions(courant)} />
          <RaccourcisProjet projet={courant} />
        </>
      )}
      <BandeauVocaux onVerifier={chemins.verifierVocal} />
      {autres.length > 0 && (
        <SectionDoc titre={t(langue, TEXTES_ACCUEIL.autresProjets)}>
          <GroupeLignes>
            {autres.map((projet) => (
              <LigneProjet
                key={projet.id}
                icone={iconeDuModele(projet.modeleId)}
                {...actions(projet)}
              />
            ))}
          </GroupeLignes>
        </SectionDoc>
      )}
      <Bouton
        titre={t(langue, TEXTES_ACCUEIL.unAutre)}
        variante="secondaire"
        icone={Icones.Plus}
        onPress={chemins.raconterUnAutre}
      />
      {suppression && (
        <FeuilleSuppression
          {...suppression}
          onFermer={() => setSuppression({ ...suppression, visible: false })}
        />
      )}
    </Ecran>
  );
}
