/** The title fonts are part of the phone's build: see "expo-font" in app.config.ts. */
export function chargerPolices(): void {}
