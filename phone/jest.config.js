const { join } = require('node:path');
const { getAndroidPreset, getIOSPreset } = require('jest-expo/config/getPlatformPreset');

/** Packages that are published in a form that only a bundler takes. */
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
 * The app's own code as one kind of phone runs it. Only what is native is replaced (`device.ts`), and
 * each file of checks has an exchange of its own (`environment.ts`).
 */
const onPhone = ({ watchPlugins: _, ...preset }) => {
  // The preset compiles scripts and wraps pictures; only the first gets a plug-in more.
  const [scripts, [compiler, options]] = Object.entries(preset.transform).find(
    ([, [transformer]]) => transformer === 'babel-jest',
  );
  return {
    ...preset,
    rootDir: join(__dirname, '..'),
    testMatch: ['<rootDir>/phone/**/*.test.{ts,tsx}'],
    testEnvironment: '<rootDir>/phone/environment.ts',
    moduleNameMapper: {
      ...preset.moduleNameMapper,
      '^#/(.*)$': '<rootDir>/src/$1',
      // The bundler takes the package's source too; in its built form animations watch whole modules.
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
  // The app's own timers go on for as long as they can, as on a phone.
  forceExit: true,
};
