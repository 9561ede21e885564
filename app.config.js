const { existsSync } = require('node:fs');
const { join } = require('node:path');
const {
  withAppDelegate,
  withInfoPlist,
  withMainActivity,
  withPlugins,
} = require('expo/config-plugins');
const withIosFonts = require('./scripts/iosFonts');

/** The site whose links open the app; a build for the sandbox has none. */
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

/** The keys of the push service; the app is built without them too. */
const PUSH_KEYS = './google-services.json';
const pushKeys = existsSync(join(__dirname, PUSH_KEYS)) && { googleServicesFile: PUSH_KEYS };

/**
 * The native projects start a component called "main"; ours has the app's name. The lines may have
 * been written before, in a project that is there already.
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
 * iOS turns no screen to a side that the project doesn't list, and the chart and the videos lie on
 * theirs. The navigation keeps all other screens upright.
 */
const turnsToItsSides = (config) => {
  config.modResults.UISupportedInterfaceOrientations.push(
    'UIInterfaceOrientationLandscapeLeft',
    'UIInterfaceOrientationLandscapeRight',
  );
  return config;
};

/** What app.json cannot know: everything else is settled there. */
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
