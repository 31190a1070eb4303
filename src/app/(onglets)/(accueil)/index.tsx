export { Accueil as default } from '../../../interview/Accueil';
