export { Donnees as default } from '../../../../account/settings/Donnees';
