export { PileEcrans as default } from '../../../shell/PileEcrans';
