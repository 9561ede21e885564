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
  const marks = [
    card.networkName,
    card.currencyId
      ? SearchingFunctions.findCurrencyById(card.currencyId).symbol.toUpperCase()
      : text('publicAddress'),
    card.tag,
  ];
  return (
    <SvCard variant="outlined" style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
      <SvView style={[GlobalStyles.flexShrink, GlobalStyles.gp1]}>
        <SvText variant="caption-semiBold">{card.title}</SvText>
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp1, { flexWrap: 'wrap' }]}>
          {marks.map((mark) =>
            mark ? <SvStatus key={mark} variant="info" size="xs" message={mark} /> : null,
          )}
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
