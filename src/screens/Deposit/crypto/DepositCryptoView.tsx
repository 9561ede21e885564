/*
 * Stacks the form, the address and the guides in one padded column, with the memo modal mounted
 * beside it.
 */
import { useSafeArea } from '#/data/ui/window';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DepositCryptoForm } from './DepositCryptoForm';
import { DepositCryptoGuidesAndWarnings } from './DepositCryptoGuidesAndWarnings';
import { DepositCryptoQRAddresses } from './DepositCryptoQRAddresses';
import { TagModal } from './TagModal';

export const DepositCryptoView = () => {
  // Added to the usual padding of 16, so an inset of 34 gives 50 below the last guide.
  const { safeBottom } = useSafeArea();
  return (
    <>
      <SvView style={[GlobalStyles.p4, GlobalStyles.gp6, { paddingBottom: safeBottom + 16 }]}>
        <DepositCryptoForm />
        <DepositCryptoQRAddresses />
        <DepositCryptoGuidesAndWarnings />
      </SvView>
      <TagModal />
    </>
  );
};
