/*
 * Shows the server's prompt texts in selectable form, so they can be copied but not edited here.
 * An empty list gets a sentence instead of a blank page.
 */
import { Carte } from '../../design/kit/Carte';
import { Texte } from '../../design/kit/Texte';
import { AdminLecture } from './AdminLecture';
import { lirePrompts } from './lectures';
import { useStylesAdmin } from './useStylesAdmin';

export function AdminPrompts() {
  const styles = useStylesAdmin();
  return (
    <AdminLecture titre="Prompts" lecture={lirePrompts}>
      {({ prompts }) => (
        <>
          {prompts.map(({ id, version, texte }, i) => (
            <Carte key={i} pad>
              <Texte style={styles.titre}>{id + suiteVersion(version)}</Texte>
              <Texte selectable style={styles.code}>
                {texte}
              </Texte>
            </Carte>
          ))}
          {prompts.length === 0 && (
            <Texte style={styles.note}>À venir : aucun prompt n’est exposé par le serveur.</Texte>
          )}
        </>
      )}
    </AdminLecture>
  );
}

/**
 * The version is optional and loosely typed, so only text or a number is written: 2 gives " ·
 * version 2", a missing one gives nothing. A zero would still be shown.
 */
function suiteVersion(version: unknown): string {
  const ecrite = typeof version === 'string' || typeof version === 'number';
  return ecrite ? ` · version ${version}` : '';
}
