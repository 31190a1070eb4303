/** A small business with round figures, for the tests and the measures of the financial model. */
import { geler } from '../formulas/geler';
import type { EntreesPme } from './comptesPme';

export const EXEMPLE_PME: EntreesPme = geler({
  ventesMois: 1000,
  achatsMois: 400,
  depensesFixesMois: 300,
  investissement: 3600,
  dureeAmortissementAns: 3,
  croissance: [0.1, -0.5, 0],
  saisonnalite: [1.5, 0.5, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1],
  moisDepart: 10,
  delaiDemarrageMois: 2,
  delaiClientsJours: 36.5,
  delaiFournisseursJours: 36.5,
  stockJours: 73,
  apport: 4500,
  pret: { montant: 1200, tauxAnnuel: 0.12, dureeMois: 24, differeMois: 23 },
  tauxImpot: 0.25,
  partVentesCdf: 0.5,
  garanties: [
    { libelle: 'Maison', valeur: 2000, tauxRetenu: 0.6 },
    { libelle: 'Un voisin', valeur: 500, tauxRetenu: 0 },
  ],
});
