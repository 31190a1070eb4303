export { Region as default } from '../../../../account/settings/Region';
