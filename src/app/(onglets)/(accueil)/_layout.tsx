export { Pile as default } from '../../../shell/Pile';
