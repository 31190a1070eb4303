import { useNotifications } from '../core/notifications/useNotifications';
import { useDossier } from '../core/projects/useDossier';
import { Encart } from '../design/blocs/Encart';
import { Bouton } from '../design/kit/Bouton';

/** She wants to be told, and the phone forbids it: only its own settings can change that. */
export function AlertesCoupees({ texte }: { readonly texte: string }) {
  const voulues = useDossier((d) => d.reglages.notifications);
  const etatAlertes = useNotifications((n) => n.etatAlertes);
  const ouvrirReglages = useNotifications((n) => n.ouvrirReglagesSysteme);
  if (!voulues || etatAlertes !== 'refusees') return null;
  return (
    <>
      <Encart texte={texte} />
      <Bouton variante="secondaire" titre="Les activer" onPress={ouvrirReglages} />
    </>
  );
}
