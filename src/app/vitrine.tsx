export { Vitrine as default } from '../showcase/Vitrine';
