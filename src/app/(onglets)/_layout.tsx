export { Onglets as default } from '../../interview/Onglets';
