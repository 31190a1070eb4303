import { execFileSync } from 'node:child_process';
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';
import { version } from './package.json';

/** A setting of the build: the environment's `ZEMBRIO_…`, or its default. Nothing here is secret: the app carries it. */
function reglage(nom: string, defaut: string): string {
  return process.env[`ZEMBRIO_${nom}`]?.trim() || defaut;
}

function commitCourant(): string | undefined {
  try {
    const options = { cwd: __dirname, encoding: 'utf8', stdio: 'pipe' } as const;
    return execFileSync('git', ['rev-parse', '--short', 'HEAD'], options).trim();
  } catch {
    return undefined;
  }
}

function policeTitre(graisse: string): string {
  return `node_modules/@expo-google-fonts/onest/${graisse}/Onest_${graisse}.ttf`;
}

function icone(nom: string): string {
  return `./assets/icones/${nom}.png`;
}

/** The ground of the app's mark: `heros` in src/design/theme/palettes.ts. */
const VERT = '#0C4535';

const variante = reglage('VARIANTE', 'dev');
if (variante !== 'dev' && variante !== 'prod') {
  throw new Error(`ZEMBRIO_VARIANTE must be "dev" or "prod", not "${variante}".`);
}
const essai = variante === 'dev';

/** Reserved names that lead nowhere: a build that was given no address must not reach a stranger's. */
const ADRESSES = {
  SERVEUR: 'https://api.zembrio.example',
  IDENTITE: 'https://identite.zembrio.example',
  QUORVEL: 'https://quorvel.example',
} as const;

function adresse(nom: keyof typeof ADRESSES): string {
  return reglage(nom, ADRESSES[nom]);
}

const manquantes = Object.keys(ADRESSES).filter((nom) => !reglage(nom, ''));
if (!essai && manquantes.length > 0) {
  const noms = manquantes.map((nom) => `ZEMBRIO_${nom}`).join(', ');
  throw new Error(`A production build needs its addresses. Missing: ${noms}.`);
}

const versionCode = Number(reglage('VERSION_CODE', '1'));
if (!Number.isInteger(versionCode) || versionCode < 1) {
  throw new Error('ZEMBRIO_VERSION_CODE must be a whole number, 1 or more.');
}

const config: ExpoConfig = {
  name: essai ? 'Mon Zembrio (essai)' : 'Mon Zembrio',
  slug: 'zembrio',
  version: reglage('VERSION', version),
  scheme: reglage('SCHEME', essai ? 'zembrio-dev' : 'zembrio'),
  orientation: 'portrait',
  // By default Android would always report the light scheme.
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'web'],
  icon: icone('lanceur'),
  android: {
    package: essai ? 'cd.zembrio.app.dev' : 'cd.zembrio.app',
    versionCode,
    // Android would copy what she tells to the phone owner's account, and bring back what she erased.
    allowBackup: false,
    // React Native asks to draw over other apps, for its developers' messages.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: {
      foregroundImage: icone('lanceur-avant'),
      monochromeImage: icone('lanceur-mono'),
      backgroundColor: VERT,
    },
  },
  experiments: { reactCompiler: true },
  web: { bundler: 'metro', output: 'single', lang: 'fr', favicon: icone('navigateur') },
  plugins: [
    // Its list of every route is for developers.
    ['expo-router', { sitemap: false }],
    ['expo-notifications', { icon: icone('notification'), color: VERT }],
    ['expo-splash-screen', { image: icone('demarrage'), imageWidth: 140, backgroundColor: VERT }],
    'expo-secure-store',
    // Without it Android never grants the microphone.
    ['expo-audio', { enableBackgroundPlayback: false }],
    // Android names a font after its file. In a browser src/platform/polices.web.ts loads the same ones.
    ['expo-font', { fonts: ['600SemiBold', '700Bold', '800ExtraBold'].map(policeTitre) }],
  ],
  extra: {
    variante,
    versionCode,
    commit: reglage('COMMIT', '') || commitCourant(),
    serveur: adresse('SERVEUR'),
    identite: adresse('IDENTITE'),
    quorvel: adresse('QUORVEL'),
  },
};

/** Android tells the app of these changes. For any other it builds the screens anew, and the voice is lost. */
const SUIVIS = ['fontScale', 'locale', 'layoutDirection'];

function avecEcransGardes(sans: ExpoConfig): ExpoConfig {
  return withAndroidManifest(sans, (avec) => {
    const { $: ecran } = AndroidConfig.Manifest.getMainActivityOrThrow(avec.modResults);
    const dejaSuivis = ecran['android:configChanges']?.split('|') ?? [];
    ecran['android:configChanges'] = [...new Set([...dejaSuivis, ...SUIVIS])].join('|');
    return avec;
  });
}

/** A developer's computer speaks plain http, which Android refuses. */
function avecHttp(sans: ExpoConfig): ExpoConfig {
  return withAndroidManifest(sans, (avec) => {
    const appli = AndroidConfig.Manifest.getMainApplicationOrThrow(avec.modResults);
    appli.$['android:usesCleartextTraffic'] = 'true';
    return avec;
  });
}

export default avecEcransGardes(essai ? avecHttp(config) : config);
