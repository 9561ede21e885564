import { askBiometric, getBiometricSupport } from '#/platform/biometrics';

/** The device's own check of who holds it; nothing here rejects. */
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
