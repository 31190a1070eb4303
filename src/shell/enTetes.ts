/** The screens whose title the stack writes, by route. The others draw their own. */
export const EN_TETES: Readonly<Record<string, EnTeteDePile>> = {
  metier: { title: 'Ton métier' },
  entretien: { title: 'Ton projet' },
  document: { title: 'Ton document' },
  pieces: { title: 'Mes pièces' },
  'dossier-offre': { title: 'Mon dossier' },
  niveau: { title: 'Ton plan' },
  vitrine: { title: 'Vitrine' },
  'import-chiffres': { title: 'Tes vrais chiffres' },
  connexion: { title: 'Connexion', presentation: 'modal' },
};

interface EnTeteDePile {
  readonly title: string;
  readonly presentation?: 'modal';
}
