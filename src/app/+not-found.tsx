export { Introuvable as default } from '../shell/PageVide';
