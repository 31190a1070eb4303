/** The texts that several parts of the app share, in up to three languages. */
import { fr, type Langue, type TexteLocalise } from '../../data/schema';
import { texte } from '../../engine/formulas/format';
import type { IdMetier } from '../../engine/interview/modeles';

/** The text in the user's language, or in French where it is not translated yet. */
export function t(langue: Langue, entree: TexteLocalise): string {
  return texte(entree, langue);
}

export function avecNumero(texteATrou: string, numero: number): string {
  return texteATrou.replace('{n}', String(numero));
}

/** Each by its own name, in the order in which they are offered. */
export const LANGUES: Readonly<Record<Langue, string>> = {
  fr: 'Français',
  ln: 'Lingála',
  sw: 'Kiswahili',
};

/** In the order in which they are offered. */
export const DEVISES = { CDF: 'Francs (FC)', USD: 'Dollars ($)' } as const;

/** For as long as `questionsPasEncoreTraduites` says so. */
export const NOTE_TRADUCTION = fr(
  'Les questions sont encore en français : la traduction arrive. Tu peux répondre à la voix dans ta langue.',
);

/** The tabs, by key. */
export const LIBELLES_DOCK = {
  accueil: { fr: 'Accueil', ln: 'Ndako', sw: 'Nyumbani' },
  financements: { fr: 'Financements', ln: 'Mbongo', sw: 'Mikopo' },
  alertes: { fr: 'Alertes', ln: 'Makebisi', sw: 'Arifa' },
  moi: { fr: 'Profil', ln: 'Ngai', sw: 'Mimi' },
} as const;

/** The phone shows them on a locked screen too: they never name a project. */
export const MESSAGES_NOTIFICATION = {
  vocal_pret_a_verifier: {
    titre: { fr: 'Ton vocal est écrit', ln: 'Vocal na yo ekomami', sw: 'Sauti yako imeandikwa' },
    texte: { fr: 'Viens vérifier.', ln: 'Yaka kotala.', sw: 'Njoo uangalie.' },
  },
  plan_pret: {
    titre: { fr: 'Ton plan est prêt', ln: 'Plan na yo ekómi pene', sw: 'Mpango wako uko tayari' },
    texte: {
      fr: 'Tu peux le lire et le partager.',
      ln: 'Okoki kotánga mpe kokabola yango.',
      sw: 'Unaweza kuusoma na kuushiriki.',
    },
  },
  offre_statut_change: {
    titre: {
      fr: 'Il y a du nouveau sur une offre',
      ln: 'Eloko ya sika ezali na offre moko',
      sw: 'Kuna habari mpya kuhusu ofa',
    },
    texte: { fr: 'Viens voir.', ln: 'Yaka komona.', sw: 'Njoo uone.' },
  },
  reconnecte_toi: {
    titre: { fr: 'Reconnecte-toi', ln: 'Kota lisusu', sw: 'Ingia tena' },
    texte: {
      fr: 'Ta connexion a expiré. Tes projets restent ici.',
      ln: 'Kokota na yo esili. Mikanda na yo ezali awa.',
      sw: 'Muda wa kuingia umeisha. Miradi yako ipo hapa.',
    },
  },
  info_generale: {
    titre: { fr: 'Nouveau message', ln: 'Nsango ya sika', sw: 'Ujumbe mpya' },
    texte: {
      fr: 'Ouvre l’appli pour le lire.',
      ln: 'Fungola appli mpo na kotánga.',
      sw: 'Fungua programu kuusoma.',
    },
  },
} as const;
export type CleMessage = keyof typeof MESSAGES_NOTIFICATION;

/** The state of a switch row, and a row that cannot be used. */
export const LIBELLES_ETAT = {
  oui: { fr: 'Oui', ln: 'Ee', sw: 'Ndiyo' },
  non: { fr: 'Non', ln: 'Te', sw: 'Hapana' },
  indisponible: fr('indisponible'),
} as const;

/** The most common trades first: so she sees them. */
const libellesMetier = {
  boulangerie: fr('Boulangerie'),
  poulets_chair: fr('Poulets de chair'),
  boutique_alimentation: fr('Boutique alimentaire'),
  moto_taxi: fr('Moto-taxi'),
  maraichage: fr('Maraîchage'),
  salon_coiffure: fr('Salon de coiffure'),
  atelier_couture: fr('Couture'),
  pisciculture: fr('Pisciculture'),
  restaurant_malewa: fr('Restaurant malewa'),
  cyber_mobile_money: fr('Mobile money'),
  transformation_manioc: fr('Manioc'),
  vente_cosmetiques: fr('Cosmétiques'),
  quincaillerie: fr('Quincaillerie'),
  menuiserie: fr('Menuiserie'),
  savonnerie: fr('Savonnerie'),
} satisfies Record<IdMetier, TexteLocalise>;

/** The short names of the trades, by template id. The server may send another trade. */
export const LIBELLES_METIER_COURTS: Readonly<Record<string, TexteLocalise>> = libellesMetier;

/** "{n}" stands for the number of the version. */
export const LIBELLES_MISE_A_JOUR = {
  titre: {
    fr: 'Nouvelle version disponible (n° {n})',
    ln: 'Version ya sika ezali (n° {n})',
    sw: 'Toleo jipya linapatikana (namba {n})',
  },
  telecharger: {
    fr: 'Télécharger la nouvelle version',
    ln: 'Zwa version ya sika',
    sw: 'Pakua toleo jipya',
  },
  plusTard: { fr: 'Plus tard', ln: 'Sima', sw: 'Baadaye' },
  aide: {
    fr: 'Après le téléchargement, ouvre le fichier et accepte l’installation. Tes projets sont gardés.',
    ln: 'Sima ya kozwa yango, fungola fichier mpe endima kotiya. Mikanda na yo ekobatelama.',
    sw: 'Baada ya kupakua, fungua faili na ukubali usakinishaji. Miradi yako itabaki.',
  },
  installee: {
    fr: 'Version installée',
    ln: 'Version oyo ezali na telefone',
    sw: 'Toleo lililosakinishwa',
  },
  derniere: { fr: 'Dernière version', ln: 'Version ya suka', sw: 'Toleo la mwisho' },
  aJour: {
    fr: 'Tu as la dernière version.',
    ln: 'Ozali na version ya suka.',
    sw: 'Una toleo la mwisho.',
  },
  verifier: {
    fr: 'Chercher une nouvelle version',
    ln: 'Luka version ya sika',
    sw: 'Tafuta toleo jipya',
  },
  verification: { fr: 'Recherche en cours…', ln: 'Tozali koluka…', sw: 'Inatafuta…' },
  injoignable: {
    fr: 'Impossible de vérifier pour le moment.',
    ln: 'Tokoki kotala sikoyo te.',
    sw: 'Haiwezekani kuangalia sasa.',
  },
  impossibleOuvrir: {
    fr: 'Impossible d’ouvrir le téléchargement.',
    ln: 'Tokoki kofungola te.',
    sw: 'Haiwezekani kufungua upakuaji.',
  },
} as const;
