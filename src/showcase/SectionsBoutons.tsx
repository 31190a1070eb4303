/*
 * Shows the text buttons in one section and the round ones in another, including the disabled and
 * loading looks. They all get the same `rien` handler and the component keeps no state, so what
 * differs between them comes from props alone. The round ones are given an icon and no title, so
 * each one carries an accessibility label.
 */
import { BoutonRetour } from '../design/blocs/BoutonRetour';
import * as Icones from '../design/icones/icones';
import { Bouton } from '../design/kit/Bouton';
import { BoutonRond } from '../design/kit/BoutonRond';
import { useTheme } from '../design/theme/useTheme';
import { rien } from './rien';
import { Rangee, Section } from './Section';

export function SectionsBoutons() {
  // Needed for the one icon that is passed as a ready element: its size and colour must be set
  // here, and reading them from the theme keeps them in step with it. The round buttons below are
  // handed the icon component itself, with no size or colour beside it.
  const { c, taille } = useTheme();
  return (
    <>
      <Section titre="Boutons">
        <Bouton titre="Commencer" onPress={rien} />
        <Bouton
          titre="Continuer à raconter"
          icone={<Icones.Micro taille={taille.icone.ronde} couleur={c.onGreen} />}
          onPress={rien}
        />
        <Bouton titre="Reprendre ma boulangerie" variante="secondaire" onPress={rien} />
        <Bouton titre="Surface" variante="surface" onPress={rien} />
        <Bouton titre="Surface 2 compact" variante="surface2" compact onPress={rien} />
        <Bouton titre="Plus tard (discret)" variante="discret" onPress={rien} />
        <Bouton titre="Désactivé" desactive onPress={rien} />
        <Bouton titre="Chargement" chargement onPress={rien} />
        <Bouton titre="Supprimer (danger)" variante="danger" onPress={rien} />
      </Section>
      <Section titre="Boutons ronds">
        <Rangee>
          <BoutonRetour accessibilityLabel="Retour" onPress={rien} />
          <BoutonRond icone={Icones.Crayon} accessibilityLabel="Corriger" onPress={rien} />
          <BoutonRond
            icone={Icones.Images}
            variante="surface2"
            accessibilityLabel="Images"
            onPress={rien}
          />
          <BoutonRond
            icone={Icones.Coche}
            variante="green"
            accessibilityLabel="Confirmer"
            onPress={rien}
          />
          <BoutonRond
            icone={Icones.Telecharger}
            variante="btn"
            taille="grand"
            accessibilityLabel="Télécharger"
            onPress={rien}
          />
          <BoutonRond
            icone={Icones.Effacer}
            variante="surface2"
            taille="grand"
            accessibilityLabel="Effacer"
            onPress={rien}
          />
          <BoutonRond
            icone={Icones.Croix}
            accessibilityLabel="Désactivé"
            desactive
            onPress={rien}
          />
        </Rangee>
      </Section>
    </>
  );
}
