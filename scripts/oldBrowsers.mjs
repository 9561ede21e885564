import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { transformSync } from 'esbuild';
import { root } from './tools.mjs';

const BUILD = join(root, 'dist/web');

const writeFor = (target, script) =>
  transformSync(script, {
    target,
    logLevel: 'silent',
    logOverride: { 'unsupported-regexp': 'error' },
  }).code;

/** Safari 15 runs nothing of a script that contains syntax it can't parse. */
const isTooNew = (script) => {
  // Finds lookbehinds: the compiler below misses them in regular expressions created from strings.
  if (/\(\?<[!=]/.test(script)) return true;
  try {
    return writeFor('safari15', script) !== writeFor('esnext', script);
  } catch {
    return true;
  }
};

/** Whether Safari 15 can parse all scripts of the browser build. */
export const checkOldBrowsers = () => {
  const scripts = readdirSync(BUILD, { recursive: true }).filter((file) => file.endsWith('.js'));
  const tooNew = scripts.filter((file) => isTooNew(readFileSync(join(BUILD, file), 'utf8')));
  for (const file of tooNew) console.error(`Safari 15 can't read ${file}`);
  return scripts.length > 0 && tooNew.length === 0;
};
