export { APropos as default } from '../../../../account/settings/APropos';
