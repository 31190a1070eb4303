import { useRouter } from 'expo-router';
import { configuration } from '../../core/configuration';
import { useDossier } from '../../core/projects/FournisseurDossier';
import { ROUTES } from '../../core/routes';
import { LANGUES } from '../../core/texts/textes';
import { SectionDoc } from '../../design/blocs/SectionDoc';
import * as Icones from '../../design/icones/icones';
import { GroupeLignes } from '../../design/kit/GroupeLignes';
import { Ligne } from '../../design/kit/Ligne';
import { EcranReglage } from './EcranReglage';
import { libelleRegion, libelleVoix, TAILLES } from './libelles';

export function Reglages() {
  const router = useRouter();
  const reglages = useDossier((d) => d.reglages);
  return (
    <EcranReglage titre="Réglages">
      <SectionDoc titre="Affichage">
        <GroupeLignes>
          <Ligne
            type="navigation"
            titre="Langue"
            icone={Icones.Globe}
            valeur={LANGUES[reglages.langue]}
            onPress={() => router.push(ROUTES.reglagesLangue)}
          />
          <Ligne
            type="navigation"
            titre="Voix"
            icone={Icones.HautParleur}
            valeur={libelleVoix(reglages.voix)}
            onPress={() => router.push(ROUTES.reglagesVoix)}
          />
          <Ligne
            type="navigation"
            titre="Taille du texte"
            icone={Icones.TailleTexte}
            valeur={TAILLES[reglages.tailleTexte]}
            onPress={() => router.push(ROUTES.reglagesTexte)}
          />
        </GroupeLignes>
      </SectionDoc>
      <SectionDoc titre="Compte">
        <GroupeLignes>
          <Ligne
            type="navigation"
            titre="Ma monnaie et ma ville"
            icone={Icones.Monnaie}
            valeur={libelleRegion(reglages)}
            onPress={() => router.push(ROUTES.reglagesRegion)}
          />
          <Ligne
            type="navigation"
            titre="Réseau et données"
            aide="Mesures, envois, effacer mes données"
            icone={Icones.Reseau}
            onPress={() => router.push(ROUTES.reglagesDonnees)}
          />
          <Ligne
            type="navigation"
            titre="À propos"
            icone={Icones.Info}
            valeur={configuration.version}
            onPress={() => router.push(ROUTES.reglagesAPropos)}
          />
        </GroupeLignes>
      </SectionDoc>
    </EcranReglage>
  );
}
