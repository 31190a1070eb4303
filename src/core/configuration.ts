import Constants from 'expo-constants';

/** What app.config.ts wrote into this build. A build made another way may name none of it. */
export interface Configuration {
  /** "dev" or "prod"; what a build that names none counts as differs from caller to caller. */
  readonly variante?: string;
  readonly version?: string;
  readonly versionCode?: number;
  readonly commit?: string;
  readonly scheme?: string;
  /** Addresses of the app's server, of the identity provider and of the enterprise platform's site. */
  readonly serveur?: string;
  readonly identite?: string;
  readonly quorvel?: string;
}

const build = Constants.expoConfig;

export const configuration: Configuration = {
  ...build?.extra,
  version: build?.version,
  scheme: [build?.scheme].flat()[0],
};
