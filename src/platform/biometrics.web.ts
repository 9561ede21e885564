/*
 * Answers for browsers, where the app offers no biometrics: support is always absent, and a
 * request fails with a code instead of throwing.
 */
import type { BiometricAnswer, BiometricRequest, BiometricSupport } from './biometrics';

export type {
  BiometricAnswer,
  BiometricKind,
  BiometricRequest,
  BiometricSupport,
} from './biometrics';

export const getBiometricSupport = async (): Promise<BiometricSupport> => ({
  available: false,
  kind: null,
});

export const askBiometric = async (_request: BiometricRequest): Promise<BiometricAnswer> => ({
  success: false,
  error: 'not_available',
});
