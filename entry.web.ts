/**
 * The app starts once its script has been run through. Until then, a browser that has to say where an error was
 * thrown reads the whole script again; and react-native-web always tries some styles that a browser refuses.
 */
// eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would not wait
queueMicrotask(() => require('expo-router/entry'));
