export { RetourConnexion as default } from '../account/RetourConnexion';
