import { MainForm, type TwoFaConfirmationProps } from './MainForm';
import { TwoFaProvider } from './TwoFaProvider';

/** Prompts for the second factors of a sensitive action. The caller verifies them in `onSubmit`. */
export const TwoFaConfirmation = (props: TwoFaConfirmationProps) => (
  <TwoFaProvider>
    <MainForm {...props} />
  </TwoFaProvider>
);
