export { AdminPartenaires as default } from '../../account/admin/AdminPartenaires';
