export { DossierOffre as default } from '../plan/offers/dossier/DossierOffre';
