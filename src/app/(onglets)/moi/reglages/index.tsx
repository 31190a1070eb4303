export { Reglages as default } from '../../../../account/settings/Reglages';
