export { AdminMesures as default } from '../../account/admin/AdminMesures';
