import { parcourir } from './parcourir';
import { executer } from './processus';

/** `npm run roads`, or `npm run roads -- name` for some of them. */
void executer(() => parcourir(process.argv.slice(2)));
