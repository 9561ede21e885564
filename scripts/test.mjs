/*
 * Runs the checks of the project one after the other and ends with one total and an exit code. The
 * steps run synchronously through `run`, and a failed step does not stop the later ones, so one
 * run reports all failures. Test runners leave their results as JSON in `.cache/results`; these
 * files are read and added up after the last step. The exit code is 1 if a test or a step failed.
 */
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { checkNativeProjects } from './native.mjs';
import { ensureBrowser, installMissing, quietExpo, readJson, root, run } from './tools.mjs';

installMissing();
// Not imported above, because it needs a package that `installMissing` may have to install first.
const { checkOldBrowsers } = await import('./oldBrowsers.mjs');
// `run` passes `process.env` on, so the commands of the steps get this path too.
process.env.CHROMIUM_PATH = await ensureBrowser();

const results = join(root, '.cache/results');
// Results of an earlier run would otherwise be counted when a runner stops before it writes its
// file.
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

/**
 * Returns a function, so that the export starts when its step is reached and not while `STEPS` is
 * built.
 */
const bundle = (platform) => () =>
  run('npx', ['expo', 'export', '--platform', platform, '--output-dir', `dist/${platform}`], {
    ...quietExpo,
    CI: '1',
  });

const STEPS = [
  [
    'format and lint',
    () =>
      run('npx', ['biome', 'check', '--error-on-warnings', '.']) &&
      run('npx', ['eslint', '--max-warnings=0', 'src']),
  ],
  ['types', () => run('npx', ['tsc', '--noEmit'])],
  [
    'unit tests',
    () => run('npx', ['jest', '--ci', '--json', '--outputFile=.cache/results/unit.json']),
  ],
  [
    'phone checks',
    () =>
      run('npx', [
        'jest',
        '--ci',
        '--config=phone/jest.config.js',
        '--json',
        '--outputFile=.cache/results/phone.json',
      ]),
  ],
  ['browser build', () => bundle('web')() && checkOldBrowsers()],
  ['Android bundle', bundle('android')],
  ['iOS bundle', bundle('ios')],
  ['native projects', checkNativeProjects],
  ['browser journeys', () => run('npx', ['playwright', 'test'])],
];

const failedSteps = [];
for (const [name, step] of STEPS) {
  console.log(`\n--- ${name}`);
  const started = Date.now();
  if (!step()) failedSteps.push(name);
  console.log(`--- ${name}: ${Math.round((Date.now() - started) / 1000)} s`);
}

const counts = (file, read) => {
  try {
    return read(readJson(`.cache/results/${file}`));
  } catch {
    // A missing or unreadable file counts as zero tests; its failed step still counts through
    // `failedSteps`.
    return { passed: 0, failed: 0 };
  }
};
const ofJest = (r) => ({ passed: r.numPassedTests, failed: r.numFailedTests });
const outcomes = [
  counts('unit.json', ofJest),
  counts('phone.json', ofJest),
  counts('journeys.json', ({ stats }) => ({ passed: stats.expected, failed: stats.unexpected })),
];
const sum = (key) => outcomes.reduce((total, result) => total + result[key], 0);

const passed = sum('passed');
/**
 * Steps such as the lint have no test counts. With no failed test but two failed steps this gives
 * 2; with three failed tests in one step it gives 3.
 */
const failed = Math.max(sum('failed'), failedSteps.length);
if (failedSteps.length > 0) console.log(`\nFailed: ${failedSteps.join(', ')}`);
console.log(`\n${passed} passed, ${failed} failed`);
process.exit(failed > 0 ? 1 : 0);
