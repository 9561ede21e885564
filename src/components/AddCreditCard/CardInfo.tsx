/*
 * Lists the IBAN, number, bank and owner of a card as labelled rows, without any state of its own.
 */
import { KeyValue } from '#/components/KeyValue/KeyValue';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import type { CreditCardInfo } from '#/services/user/cards';
import { GlobalStyles } from '#/theme/globalStyles';
import { divideCardNumber } from '#/utils/stringUtils';

/** The details that the server returns for a card number. */
export const CardInfo = ({ info }: { info: CreditCardInfo }) => {
  const text = useText({ namespace: 'cards' });
  // Shared by the IBAN and the card number, which are read from left to right in every language.
  const ltr = { ltr: true };
  // For the card number, `||` replaces an empty result of the grouping as well as a missing one.
  // The bank and the owner are passed on unchanged.
  return (
    <SvView style={GlobalStyles.gp3}>
      <KeyValue
        label={text('shebaNumber')}
        value={info.iban}
        valueProps={ltr}
        // Lets the IBAN wrap below its label on narrow screens.
        style={{ flexWrap: 'wrap' }}
      />
      <KeyValue
        label={text('cardNumber')}
        value={divideCardNumber(info.cardNumber) || EMPTY_STRING}
        valueProps={ltr}
      />
      <KeyValue label={text('senderBank')} value={info.bankName} />
      <KeyValue label={text('owner')} value={info.name} />
    </SvView>
  );
};
