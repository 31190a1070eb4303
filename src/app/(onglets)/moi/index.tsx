export { Moi as default } from '../../../account/Moi';
