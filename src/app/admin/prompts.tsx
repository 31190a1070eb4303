export { AdminPrompts as default } from '../../account/admin/AdminPrompts';
