/** The site whose links open the app; a build for the sandbox has none. */
const site =
  process.env.EXPO_PUBLIC_WEB_DOMAIN ||
  process.env.EXPO_PUBLIC_WEB_HOST?.replace(/^https?:\/\//, '');

const PATHS = [{ pathPrefix: '/app/markets/' }, { pathPattern: '.*deposit-success.*' }];

/** What app.json cannot know: everything else is settled there. */
module.exports = ({ config }) =>
  site
    ? {
        ...config,
        ios: { ...config.ios, associatedDomains: [`applinks:${site}`] },
        android: {
          ...config.android,
          intentFilters: [
            {
              action: 'VIEW',
              autoVerify: true,
              category: ['BROWSABLE', 'DEFAULT'],
              data: PATHS.map((path) => ({ scheme: 'https', host: site, ...path })),
            },
          ],
        },
      }
    : config;
