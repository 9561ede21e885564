import { askBiometric, getBiometricSupport } from '#/platform/biometrics';

/** The device's biometric check. These functions never reject. */
export const Biometrics = {
  getSupportedBiometryType: () =>
    getBiometricSupport().then(
      ({ kind }) => kind,
      () => null,
    ),

  promptBiometry: (title: string): Promise<boolean> =>
    askBiometric({ title }).then(
      ({ success }) => success,
      () => false,
    ),
};
