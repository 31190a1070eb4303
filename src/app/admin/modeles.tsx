export { AdminModeles as default } from '../../account/admin/AdminModeles';
