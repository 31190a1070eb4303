export { ChoixMetier as default } from '../interview/trade/ChoixMetier';
