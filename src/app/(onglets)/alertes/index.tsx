export { Messages as default } from '../../../account/Messages';
