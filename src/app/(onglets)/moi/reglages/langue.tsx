export { ReglageLangue as default } from '../../../../account/settings/ReglageLangue';
