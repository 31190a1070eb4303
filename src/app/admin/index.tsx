export { AdminAccueil as default } from '../../account/admin/AdminAccueil';
