export { CreditsPhotos as default } from '../../../../account/settings/CreditsPhotos';
