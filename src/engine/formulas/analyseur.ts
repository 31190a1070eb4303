/** Reads a formula's text into a tree. Formulas also come from the server's offers. */

/** A formula that cannot be read or computed. */
export class ErreurFormule extends Error {
  override name = 'ErreurFormule';
}

const NOMS_FONCTIONS = [
  'si',
  'min',
  'max',
  'abs',
  'arrondi',
  'contient',
  'nombre_elements',
  'somme',
  'annee',
] as const;

export type NomFonction = (typeof NOMS_FONCTIONS)[number];

export const FONCTIONS: ReadonlySet<string> = new Set(NOMS_FONCTIONS);

function estFonction(nom: string): nom is NomFonction {
  return FONCTIONS.has(nom);
}

type Comparaison = '==' | '!=' | '<' | '>' | '<=' | '>=';
type OperateurBinaire = 'ou' | 'et' | Comparaison | '+' | '-' | '*' | '/';

/**
 * Parentheses and a leading plus leave no node of their own: the shape of the tree alone carries
 * the grouping.
 */
export type Noeud =
  | { readonly t: 'nombre'; readonly v: number }
  | { readonly t: 'texte'; readonly v: string }
  | { readonly t: 'constante'; readonly v: boolean | null }
  | { readonly t: 'variable'; readonly nom: string }
  | { readonly t: 'unaire'; readonly op: 'non' | '-'; readonly e: Noeud }
  | {
      readonly t: 'binaire';
      readonly op: OperateurBinaire;
      readonly g: Noeud;
      readonly d: Noeud;
    }
  | { readonly t: 'appel'; readonly nom: NomFonction; readonly args: readonly Noeud[] };

type Jeton =
  | { readonly t: 'nombre'; readonly v: number }
  | { readonly t: 'texte' | 'ident' | 'op'; readonly v: string };

const BLANC = /\s/;
const CHIFFRE_OU_POINT = /[0-9.]/;
/**
 * Takes `12.5`, `.5` and `2e3`, but not the point of `1.`, which then fails as a badly written
 * number. The sign is left to `unaire`.
 */
const NOMBRE = /[0-9]*\.?[0-9]+(?:[eE][+-]?[0-9]+)?/y;
const NOM = /[A-Za-z_][A-Za-z0-9_]*/y;
/**
 * The two-character operators come first: otherwise `<=` would be cut into `<` and a lone `=`,
 * which no pattern accepts.
 */
const OPERATEUR = /==|!=|<=|>=|[-+*/<>(),]/y;

function lire(motif: RegExp, source: string, position: number): string | undefined {
  // The patterns are sticky, so they match exactly at `lastIndex` or not at all. They are shared
  // and `exec` moves that index, hence the reset before each read.
  motif.lastIndex = position;
  return motif.exec(source)?.[0];
}

function decouper(source: string): readonly Jeton[] {
  const jetons: Jeton[] = [];
  let i = 0;
  while (i < source.length) {
    const c = source.charAt(i);
    if (BLANC.test(c)) {
      i += 1;
    } else if (CHIFFRE_OU_POINT.test(c)) {
      const nombre = lire(NOMBRE, source, i);
      if (nombre === undefined) {
        throw new ErreurFormule(`nombre mal écrit à la position ${i} : ${source}`);
      }
      jetons.push({ t: 'nombre', v: Number(nombre) });
      i += nombre.length;
    } else if (c === "'") {
      // There is no escape: the next quote closes the text, so a text cannot hold an apostrophe.
      const fin = source.indexOf("'", i + 1);
      if (fin < 0) throw new ErreurFormule(`texte non fermé : ${source}`);
      jetons.push({ t: 'texte', v: source.slice(i + 1, fin) });
      i = fin + 1;
    } else {
      // Words such as `et`, `ou` and `non` come out as `ident`, like any variable; the grammar
      // tells them apart later.
      const nom = lire(NOM, source, i);
      const mot = nom ?? lire(OPERATEUR, source, i);
      if (mot === undefined) {
        const caractere = String.fromCodePoint(source.codePointAt(i) ?? 0);
        throw new ErreurFormule(`caractère inattendu « ${caractere} » dans : ${source}`);
      }
      jetons.push({ t: nom === undefined ? 'op' : 'ident', v: mot });
      i += mot.length;
    }
  }
  return jetons;
}

/** Far above what anybody writes, and far below what exhausts a phone's stack. */
const JETONS_MAX = 1000;
/**
 * Each open parenthesis sends the parser down through all the rules again, which costs many stack
 * frames a level, so depth has a much lower limit than length.
 */
const PARENTHESES_MAX = 50;

/**
 * Measures nesting, not the number of pairs: `(a) + (b)` never goes deeper than 1, and a 51st
 * level is refused. The limit on tokens also bounds runs of `-` or `non`, which recurse without
 * parentheses.
 */
function estSansFin(jetons: readonly Jeton[]): boolean {
  let ouvertes = 0;
  for (const { t, v } of jetons) {
    if (t !== 'op') continue;
    if (v === '(') ouvertes += 1;
    if (v === ')') ouvertes -= 1;
    if (ouvertes > PARENTHESES_MAX) return true;
  }
  return jetons.length > JETONS_MAX;
}

const COMPARAISONS: readonly Comparaison[] = ['==', '!=', '<', '>', '<=', '>='];

/** One method a grammar rule, from the loosest binding to the tightest. */
export class Analyseur {
  private readonly jetons: readonly Jeton[];
  private pos = 0;

  constructor(private readonly source: string) {
    // Cutting and the size check happen here, so the constructor itself can throw, before
    // `analyser` is called.
    this.jetons = decouper(source);
    if (estSansFin(this.jetons)) throw new ErreurFormule(`formule trop longue : ${source}`);
  }

  /**
   * Good for one call: `pos` is not set back, so a second call finds no token left and throws.
   * Leftover tokens are an error too, as in `1 2`.
   */
  analyser(): Noeud {
    const noeud = this.ou();
    if (this.voir()) throw new ErreurFormule(`fin de formule inattendue : ${this.source}`);
    return noeud;
  }

  private voir(): Jeton | undefined {
    return this.jetons[this.pos];
  }

  private est(t: Jeton['t'], v?: string): boolean {
    const jeton = this.voir();
    return jeton !== undefined && jeton.t === t && (v === undefined || jeton.v === v);
  }

  private attendre(op: string): void {
    if (!this.est('op', op)) {
      throw new ErreurFormule(`« ${op} » attendu dans : ${this.source}`);
    }
    this.pos += 1;
  }

  /** A run of operands joined by any of the operators, grouped from the left. */
  private suite<Op extends OperateurBinaire>(
    t: 'ident' | 'op',
    operateurs: readonly Op[],
    operande: () => Noeud,
  ): Noeud {
    // `8 - 3 - 2` first makes `8 - 3`, which becomes the left side of the next turn, giving 3.
    // Recursing on the right would give 8 - (3 - 2) = 7.
    let g = operande();
    for (;;) {
      const op = operateurs.find((candidat) => this.est(t, candidat));
      if (op === undefined) return g;
      this.pos += 1;
      g = { t: 'binaire', op, g, d: operande() };
    }
  }

  private ou(): Noeud {
    return this.suite('ident', ['ou'], () => this.et());
  }

  private et(): Noeud {
    return this.suite('ident', ['et'], () => this.non());
  }

  private non(): Noeud {
    // `non` binds looser than a comparison: `non a == b` denies the whole `a == b`. After an
    // operator, as in `a == non b`, the word reaches `mot` and is refused.
    if (!this.est('ident', 'non')) return this.comparaison();
    this.pos += 1;
    return { t: 'unaire', op: 'non', e: this.non() };
  }

  private comparaison(): Noeud {
    // Comparisons chain from the left too: `1 < 2 < 3` compares the result of `1 < 2` with 3.
    return this.suite('op', COMPARAISONS, () => this.somme());
  }

  private somme(): Noeud {
    return this.suite('op', ['+', '-'], () => this.produit());
  }

  private produit(): Noeud {
    return this.suite('op', ['*', '/'], () => this.unaire());
  }

  private unaire(): Noeud {
    // The sign binds tighter than `*` and may follow another operator, so `2 * -3` is read without
    // parentheses.
    if (this.est('op', '-')) {
      this.pos += 1;
      return { t: 'unaire', op: '-', e: this.unaire() };
    }
    if (this.est('op', '+')) {
      this.pos += 1;
      return this.unaire();
    }
    return this.primaire();
  }

  private primaire(): Noeud {
    const jeton = this.voir();
    if (!jeton) throw new ErreurFormule(`formule incomplète : ${this.source}`);
    this.pos += 1;
    switch (jeton.t) {
      case 'nombre':
        return { t: 'nombre', v: jeton.v };
      case 'texte':
        return { t: 'texte', v: jeton.v };
      case 'op': {
        if (jeton.v !== '(') {
          throw new ErreurFormule(`« ${jeton.v} » inattendu dans : ${this.source}`);
        }
        const noeud = this.ou();
        this.attendre(')');
        return noeud;
      }
      case 'ident':
        return this.mot(jeton.v);
    }
  }

  /**
   * Case counts: `Vrai` is a variable, not the constant.
   */
  private mot(nom: string): Noeud {
    switch (nom) {
      case 'vrai':
        return { t: 'constante', v: true };
      case 'faux':
        return { t: 'constante', v: false };
      case 'nul':
        return { t: 'constante', v: null };
      case 'et':
      case 'ou':
      case 'non':
        throw new ErreurFormule(`mot « ${nom} » mal placé dans : ${this.source}`);
    }
    // A function's name without a parenthesis is read as a variable, so a variable may be called
    // `min`.
    if (!this.est('op', '(')) return { t: 'variable', nom };
    if (!estFonction(nom)) throw new ErreurFormule(`fonction inconnue « ${nom} »`);
    // Steps over the `(`, which `arguments` takes as already read. The number of arguments is not
    // checked here.
    this.pos += 1;
    return { t: 'appel', nom, args: this.arguments() };
  }

  private arguments(): readonly Noeud[] {
    const args: Noeud[] = [];
    if (!this.est('op', ')')) {
      // A comma must be followed by an argument: in `min(1,)` the `)` reaches `primaire`, which
      // throws.
      args.push(this.ou());
      while (this.est('op', ',')) {
        this.pos += 1;
        args.push(this.ou());
      }
    }
    this.attendre(')');
    return args;
  }
}
