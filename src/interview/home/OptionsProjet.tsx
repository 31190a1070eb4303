/*
 * Decides which options a project has, and draws the button and its menu only if at least one is
 * left. The open state lives here, while the menu reports back through onFermer.
 */
import { useState } from 'react';
import * as Icones from '../../design/icones/icones';
import { BoutonRond, type VarianteRond } from '../../design/kit/BoutonRond';
import { ContexteHeros } from '../../design/kit/ContexteHeros';
import { libelleMenuProjet, type InfosProjet } from './infosProjet';
import { MenuProjet, type ActionsMenu } from './MenuProjet';

interface OptionsProjetProps extends ActionsMenu {
  readonly infos: InfosProjet;
  readonly variante: VarianteRond;
}

/** The button with three dots and its sheet; nothing where there is no option. */
export function OptionsProjet({ infos, variante, onMonter, onSupprimer }: OptionsProjetProps) {
  const [ouvert, setOuvert] = useState(false);
  const { nom, pret, niveau } = infos;
  // Upgrading needs a ready plan below level 4: a ready plan at level 2 keeps onMonter, one at
  // level 4 loses it. An undefined handler is how an option is withheld from the menu.
  const monter = pret && niveau < 4 ? onMonter : undefined;
  if (!monter && !onSupprimer) return null;
  return (
    <>
      <BoutonRond
        icone={Icones.PlusDOptions}
        variante={variante}
        accessibilityLabel={libelleMenuProjet(nom)}
        onPress={() => setOuvert(true)}
      />
      <ContexteHeros value={false}>
        <MenuProjet
          visible={ouvert}
          nom={nom}
          onFermer={() => setOuvert(false)}
          onMonter={monter}
          onSupprimer={onSupprimer}
        />
      </ContexteHeros>
    </>
  );
}
