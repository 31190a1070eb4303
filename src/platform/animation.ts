/** Whether animations can run outside the app's own code, and so stay smooth while it works. */
export const PILOTE_NATIF: boolean = true;
