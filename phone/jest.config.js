const { join } = require('node:path');
const { getAndroidPreset, getIOSPreset } = require('jest-expo/config/getPlatformPreset');

/** Packages that have to be compiled because they are published for bundlers only. */
const PUBLISHED_FOR_BUNDLERS = [
  'expo',
  '@expo',
  'react-native',
  '@react-native',
  '@react-navigation',
  '@sentry',
  '@shopify',
  '@gorhom',
  '@noble',
  'centrifuge',
  'd3-',
  'immer',
  'internmap',
  'nitro-core',
  'react-redux',
  'reselect',
  'vazirmatn',
];

/**
 * Runs the app's own code for one platform. Only native code is mocked (`device.ts`), and each test
 * file has its own sandbox exchange (`environment.ts`).
 */
const onPhone = ({ watchPlugins: _, ...preset }) => {
  // The preset transforms scripts and images; only the transform for scripts needs the plug-in.
  const [scripts, [compiler, options]] = Object.entries(preset.transform).find(
    ([, [transformer]]) => transformer === 'babel-jest',
  );
  return {
    ...preset,
    rootDir: join(__dirname, '..'),
    testMatch: ['<rootDir>/phone/**/*.test.{ts,tsx}'],
    // Otherwise the snapshots of the unit tests count as obsolete.
    testPathIgnorePatterns: ['<rootDir>/src/'],
    testEnvironment: '<rootDir>/phone/environment.ts',
    moduleNameMapper: {
      ...preset.moduleNameMapper,
      '^#/(.*)$': '<rootDir>/src/$1',
      // Uses the package's source, as the bundler does: in its compiled files, worklets capture
      // whole modules.
      '^@gorhom/bottom-sheet$': '<rootDir>/node_modules/@gorhom/bottom-sheet/src/index.ts',
    },
    resolver: require.resolve('./resolver'),
    setupFilesAfterEnv: ['<rootDir>/phone/device.ts'],
    transform: {
      ...preset.transform,
      [scripts]: [compiler, { ...options, plugins: [require.resolve('./importsAtOnce')] }],
    },
    transformIgnorePatterns: [`/node_modules/(?!(${PUBLISHED_FOR_BUNDLERS.join('|')}))`],
  };
};

module.exports = {
  projects: [onPhone(getAndroidPreset()), onPhone(getIOSPreset())],
  testTimeout: 300_000,
  // At its end a worker frees over 1 GB of memory, which takes some seconds.
  workerGracefulExitTimeout: 30_000,
};
