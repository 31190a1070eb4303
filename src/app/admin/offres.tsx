export { AdminOffres as default } from '../../account/admin/AdminOffres';
