/*
 * Finds out whether the phone has strong biometrics enrolled and asks the user to confirm with
 * them. Both functions demand the strong level, so the prompt accepts nothing weaker than what the
 * support check counts.
 */
import * as LocalAuthentication from 'expo-local-authentication';

export type BiometricKind = 'fingerprint' | 'face' | 'iris';
export type BiometricSupport = { available: boolean; kind: BiometricKind | null };
export type BiometricRequest = { title: string; cancelLabel?: string };
export type BiometricAnswer = { success: boolean; error?: string };

const KINDS: Record<LocalAuthentication.AuthenticationType, BiometricKind> = {
  [LocalAuthentication.AuthenticationType.FINGERPRINT]: 'fingerprint',
  [LocalAuthentication.AuthenticationType.FACIAL_RECOGNITION]: 'face',
  [LocalAuthentication.AuthenticationType.IRIS]: 'iris',
};

/**
 * Only enrolled biometrics that the system classifies as strong count: weaker face unlock can be
 * deceived with a photo.
 */
export const getBiometricSupport = async (): Promise<BiometricSupport> => {
  const [level, types] = await Promise.all([
    LocalAuthentication.getEnrolledLevelAsync(),
    LocalAuthentication.supportedAuthenticationTypesAsync(),
  ]);
  // The first type with a known name wins: face before fingerprint in the list gives "face". An
  // empty list gives undefined.
  const kind = types.map((type) => KINDS[type]).find(Boolean);
  const isTrusted = level === LocalAuthentication.SecurityLevel.BIOMETRIC_STRONG;
  // `kind` is null exactly when `available` is false.
  return isTrusted && kind ? { available: true, kind } : { available: false, kind: null };
};

export const askBiometric = async ({
  title,
  cancelLabel,
}: BiometricRequest): Promise<BiometricAnswer> => {
  // Without the fallback, the device's PIN or passcode can't replace the biometric.
  const answer = await LocalAuthentication.authenticateAsync({
    promptMessage: title,
    cancelLabel,
    disableDeviceFallback: true,
    biometricsSecurityLevel: 'strong',
  });
  // A refusal or a cancelled prompt is an ordinary answer with an error code, not an exception.
  return answer.success ? { success: true } : { success: false, error: answer.error };
};
