import { useText } from '#/data/ui/useText';
import { SvCard, SvStatus, SvText, SvView } from '#/kit';
import { SearchingFunctions } from '#/models/currencyLookup';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { GlobalStyles } from '#/theme/globalStyles';

/** A saved address with its title, network, currency, memo and type. */
export const AddressSuggestionCard = ({ card }: { card?: AddressRecord }) => {
  const text = useText({ namespace: 'addresses' });
  if (!card) return null;
  const isWhitelisted = card.type === AddressTypeEnum.WHITELIST;
  const { currencyId, networkName, tag } = card;
  const scope = currencyId
    ? SearchingFunctions.findCurrencyById(currencyId).symbol.toUpperCase()
    : text('publicAddress');
  const marks = Object.entries({ networkName, scope, tag }).filter(([, mark]) => mark);
  return (
    <SvCard variant="outlined" style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
      <SvView style={[GlobalStyles.flexShrink, GlobalStyles.gp1]}>
        <SvText variant="caption-semiBold">{card.title}</SvText>
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp1, { flexWrap: 'wrap' }]}>
          {marks.map(([name, mark]) => (
            <SvStatus
              key={name}
              variant="info"
              size="xs"
              message={mark}
              textProps={{ forceEn: name !== 'scope' }}
            />
          ))}
        </SvView>
      </SvView>
      <SvStatus
        variant={isWhitelisted ? 'main' : 'primaryDark'}
        size="xs"
        message={text(isWhitelisted ? 'whitelist' : 'favorite')}
      />
    </SvCard>
  );
};
