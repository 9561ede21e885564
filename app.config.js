const { existsSync } = require('node:fs');
const { join } = require('node:path');
const {
  withAppDelegate,
  withInfoPlist,
  withMainActivity,
  withPlugins,
} = require('expo/config-plugins');
const withIosFonts = require('./scripts/iosFonts');

/** The site whose links open the app; not set in builds for the sandbox. */
const site =
  process.env.EXPO_PUBLIC_WEB_DOMAIN ||
  process.env.EXPO_PUBLIC_WEB_HOST?.replace(/^https?:\/\//, '');

const PATHS = [{ pathPrefix: '/app/markets/' }, { pathPattern: '.*deposit-success.*' }];

const siteLinks = {
  ios: { associatedDomains: [`applinks:${site}`] },
  android: {
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: PATHS.map((path) => ({ scheme: 'https', host: site, ...path })),
      },
    ],
  },
};

/** Credentials of the push service. The app can be built without them. */
const PUSH_KEYS = './google-services.json';
const pushKeys = existsSync(join(__dirname, PUSH_KEYS)) && { googleServicesFile: PUSH_KEYS };

/**
 * The generated native projects start a component called "main", but the app registers its root
 * component under its own name. The patterns also match projects that were changed before.
 */
const startsComponent = (line, write) => (config) => {
  const { modResults, name } = config;
  if (!line.test(modResults.contents)) throw new Error(`No start component in ${modResults.path}`);
  modResults.contents = modResults.contents.replace(line, (_, before) => before + write(name));
  return config;
};

const onAndroid = startsComponent(
  /(getMainComponentName\(\): String = )".*"/,
  (name) => `"${name}"`,
);

const onIphones = startsComponent(
  /(class AppDelegate: .*\n)( *var reactNativeFactoryModuleName: .*\n)?/,
  (name) => `  var reactNativeFactoryModuleName: String { "${name}" }\n`,
);

/**
 * iOS rotates the screen only to orientations that the project lists, and the chart and the videos
 * need landscape. The navigation keeps all other screens in portrait.
 */
const turnsToItsSides = (config) => {
  config.modResults.UISupportedInterfaceOrientations.push(
    'UIInterfaceOrientationLandscapeLeft',
    'UIInterfaceOrientationLandscapeRight',
  );
  return config;
};

/**
 * Adds to `app.json` the settings that depend on the environment, and corrects the generated native
 * projects.
 */
module.exports = ({ config }) => {
  const settings = {
    ios: { ...config.ios, ...(site && siteLinks.ios) },
    android: { ...config.android, ...(site && siteLinks.android), ...pushKeys },
  };
  return withPlugins({ ...config, ...settings }, [
    [withMainActivity, onAndroid],
    [withAppDelegate, onIphones],
    [withInfoPlist, turnsToItsSides],
    withIosFonts,
  ]);
};
