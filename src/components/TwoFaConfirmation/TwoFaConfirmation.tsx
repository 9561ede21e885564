import { MainForm, type TwoFaConfirmationProps } from './MainForm';
import { TwoFaProvider } from './TwoFaProvider';

/** Asks for the second factors of a sensitive step; what they are for is the owner's business. */
export const TwoFaConfirmation = (props: TwoFaConfirmationProps) => (
  <TwoFaProvider>
    <MainForm {...props} />
  </TwoFaProvider>
);
