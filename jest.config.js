const esModules = [
  'react-native',
  '@react-native(-community)?',
  'expo',
  '@expo/.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  '@sentry/react-native',
  '@shopify/flash-list',
  '@gorhom/.*',
  '@noble/.*',
  'centrifuge',
  'cookie/',
  'd3-.*',
  'internmap',
].join('|');

/** Makes `babel.config.js` compile for browsers. */
const asBrowserBuild = { caller: { name: 'metro', bundler: 'metro', platform: 'web' } };

// The time zone of most users. In UTC, tests would not notice a time that is read in the wrong zone.
process.env.TZ = 'Asia/Tehran';

module.exports = {
  testEnvironment: 'jsdom',
  // Jest's default of 5 seconds is too short on a busy machine.
  testTimeout: 20_000,
  // A worker needs some seconds to free its memory at its end.
  workerGracefulExitTimeout: 30_000,
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/sandbox/**/*.test.ts'],
  setupFiles: ['jest-expo/src/preset/setup-web.js', '<rootDir>/src/testing/browser.ts'],
  moduleNameMapper: {
    '^#/(.*)$': '<rootDir>/src/$1',
    '^react-native$': 'react-native-web',
    // Tests load the texts of both languages at once, as phones do.
    '^./texts$': '<rootDir>/src/locales/texts.ts',
  },
  transform: {
    // This file loads its library with `import()`, which Jest does not support.
    '(crashReports\\.web|app/navigation/\\w+)\\.tsx?$': [
      'babel-jest',
      { ...asBrowserBuild, plugins: [require.resolve('./phone/importsAtOnce')] },
    ],
    '\\.m?[jt]sx?$': ['babel-jest', asBrowserBuild],
    '\\.(png|jpg|svg|ttf|otf)$': 'jest-expo/src/preset/assetFileTransformer.js',
  },
  transformIgnorePatterns: [`node_modules/(?!(${esModules}))`],
  moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'mjs', 'web.js', 'js', 'jsx', 'json'],
};
