export { Serveur as default } from '../../../../account/settings/Serveur';
