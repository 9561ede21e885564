import { BUILD } from '#/constants/settings';

export const EnvUtils = {
  isProduction: BUILD.mainEnv === 'PROD',
  isDemo: BUILD.nodeEnv === 'demo',
  isDevelopment: BUILD.nodeEnv === 'DEV',
  isDev: () => false,
  isProd: () => true,
};
