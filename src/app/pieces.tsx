export { MesPieces as default } from '../documents/MesPieces';
