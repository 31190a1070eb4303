/** Without a network one can still record: "horsReseau" is as active as "repos". */
export type EtatMicro = 'repos' | 'enregistrement' | 'horsReseau' | 'desactive';

export function microActif(etat: EtatMicro): boolean {
  return etat !== 'desactive';
}
