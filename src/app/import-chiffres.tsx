export { ImportChiffres as default } from '../interview/import/ImportChiffres';
