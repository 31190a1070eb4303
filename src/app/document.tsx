export { Document as default } from '../plan/document/Document';
