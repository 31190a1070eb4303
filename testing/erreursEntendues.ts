/**
 * Runs around every unit test: an error that the app tells of fails the test, wherever it was caught.
 * A test that expects one puts its own `console.error` in place.
 */
import { format } from 'node:util';

const dire = console.error;
let entendues: readonly string[] = [];

beforeEach(() => {
  entendues = [];
  console.error = (...dits: readonly unknown[]) => {
    entendues = [...entendues, format(...dits)];
  };
});

afterEach(() => {
  console.error = dire;
  if (entendues.length > 0) throw new Error(entendues.join('\n\n'));
});
