export { EcranNiveau as default } from '../interview/level/EcranNiveau';
