import { adresseDeRetour } from '../../platform/retour';
import { configuration } from '../configuration';

/** A build that names no variant is a development build here. */
const essai = configuration.variante !== 'prod';
const identite = (configuration.identite ?? '').replace(/\/+$/, '');

/** How the app presents itself to the identity provider. */
export const CONFIG_OIDC = {
  emetteur: `${identite}/realms/tessaly`,
  clientId: essai ? 'zembrio-app-dev' : 'zembrio-app',
  redirection: adresseDeRetour(
    configuration.scheme ?? (essai ? 'cd.zembrio.app.dev' : 'cd.zembrio.app'),
    'auth',
  ),
  portees: ['openid', 'profile', 'email'],
} as const;
