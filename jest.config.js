const esModules = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  'react-navigation',
  '@react-navigation/.*',
  '@sentry/react-native',
  '@shopify/flash-list',
  '@gorhom/.*',
  '@noble/.*',
  'jalaliday',
  'centrifuge',
  'd3-.*',
  'internmap',
  'until-async',
].join('|');

module.exports = {
  preset: 'jest-expo/web',
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/sandbox/**/*.test.ts'],
  moduleNameMapper: { '^#/(.*)$': '<rootDir>/src/$1' },
  transform: { '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: [`node_modules/(?!(${esModules}))`],
  moduleFileExtensions: ['web.ts', 'web.tsx', 'ts', 'tsx', 'mjs', 'js', 'jsx', 'json'],
};
