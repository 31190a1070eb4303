export { Financements as default } from '../../../plan/offers/list/Financements';
