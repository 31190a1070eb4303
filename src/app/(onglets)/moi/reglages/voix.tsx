export { ReglageVoix as default } from '../../../../account/settings/ReglageVoix';
