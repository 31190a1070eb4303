/** How the stack shows its screens, by route. Those without a title here draw their own. */
export const EN_TETES: Readonly<Record<string, EnTeteDePile>> = {
  vitrine: { title: 'Vitrine' },
  connexion: { presentation: 'modal' },
};

interface EnTeteDePile {
  readonly title?: string;
  readonly presentation?: 'modal';
}
