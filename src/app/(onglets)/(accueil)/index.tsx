export { Accueil as default } from '../../../interview/home/Accueil';
