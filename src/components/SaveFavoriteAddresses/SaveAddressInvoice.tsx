/*
 * The last step of the offer: an icon and a sentence that tell whether the address was saved. The
 * name appears in the success text only.
 */
import { FailIcon, SuccessIcon } from '#/components/ResultIcons/ResultIcons';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Same shape as the result that SaveFavoriteAddresses keeps as its step, which is spread into
 * these props.
 */
type SaveAddressInvoiceProps = { isSuccessful: boolean; addressName: string };

export const SaveAddressInvoice = ({ isSuccessful, addressName }: SaveAddressInvoiceProps) => {
  const text = useText({ namespace: 'addresses' });
  return (
    <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp4]}>
      {isSuccessful ? <SuccessIcon /> : <FailIcon />}
      <SvText
        variant="body1-medium"
        textAlign="center"
        color={isSuccessful ? 'textSecondary' : 'error'}
      >
        {isSuccessful
          ? text('saveAddressSuccessText', { addressName })
          : text('saveAddressFailText')}
      </SvText>
    </SvView>
  );
};
