/** No loan lasts fifty years: above that, an amount was misread as a number of months. */
export const DUREE_MAX_MOIS = 600;
