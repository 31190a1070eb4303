import { Redirect } from 'expo-router';
import { configuration } from '../core/configuration';
import { VitrineDev } from './VitrineDev';

/** The gallery of the components. It opens by its path alone, and in development builds only. */
export function Vitrine() {
  return configuration.variante === 'dev' ? <VitrineDev /> : <Redirect href="/" />;
}
