export { ReglageTexte as default } from '../../../../account/settings/ReglageTexte';
