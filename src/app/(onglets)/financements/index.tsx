export { Financements as default } from '../../../plan/Financements';
