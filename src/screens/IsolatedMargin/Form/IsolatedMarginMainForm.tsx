import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import {
  IsolatedMarginFund,
  IsolatedMarginGuaranteeInputController,
} from './IsolatedMarginGuaranteeInput';
import { IsolatedMarginLeverageInput } from './IsolatedMarginLeverageInput';
import { IsolatedMarginOptionalInputController } from './IsolatedMarginOptionalInputsCard';
import { IsolatedMarginOrderConfirmation } from './IsolatedMarginOrderConfirmation';
import { IsolatedMarginSubmitCard } from './IsolatedMarginSubmitCard';

/** The form that opens a position. `IsolatedMarginFormProvider` sets its market and side. */
export const IsolatedMarginMainForm = () => (
  <SvView style={GlobalStyles.gp4}>
    <SvView style={GlobalStyles.gp3}>
      <IsolatedMarginLeverageInput />
      <IsolatedMarginGuaranteeInputController />
      <IsolatedMarginFund />
    </SvView>
    <IsolatedMarginOptionalInputController />
    <IsolatedMarginSubmitCard />
    <IsolatedMarginOrderConfirmation />
  </SvView>
);
