/*
 * Turns the details of an address into a wrapping row of status labels and leaves out those
 * without a value.
 */
import { useText } from '#/data/ui/useText';
import { SvStatus, SvView } from '#/kit';
import { SearchingFunctions } from '#/models/currencyLookup';
import type { AddressRecord } from '#/services/withdraw/types';
import { GlobalStyles } from '#/theme/globalStyles';

type AddressLabelsProps = { address: AddressRecord; size: 'sm' | 'xs' };

/** The network, the currency and the memo of a saved address. */
export const AddressLabels = ({ address, size }: AddressLabelsProps) => {
  const text = useText({ namespace: 'addresses' });
  const { currencyId, networkName, tag } = address;
  // Without a currency ID, the label says that the address is public instead of showing a symbol.
  const scope = currencyId
    ? SearchingFunctions.findCurrencyById(currencyId).symbol.toUpperCase()
    : text('publicAddress');
  // The order of the keys is the order on the screen. With an empty `tag`, two labels remain. The
  // names are kept because `scope` may be translated text, so it alone isn't forced into English.
  const labels = Object.entries({ networkName, scope, tag }).filter(([, label]) => label);
  const gap = size === 'sm' ? GlobalStyles.gp2 : GlobalStyles.gp1;
  return (
    <SvView style={[GlobalStyles.flexRow, gap, { flexWrap: 'wrap' }]}>
      {labels.map(([name, label]) => (
        <SvStatus
          key={name}
          size={size}
          variant="info"
          message={label}
          textProps={{ forceEn: name !== 'scope' }}
        />
      ))}
    </SvView>
  );
};
