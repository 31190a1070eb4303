export { Pile as default } from '../../../interview/Pile';
