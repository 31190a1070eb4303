export { Entretien as default } from '../interview/flow/Entretien';
