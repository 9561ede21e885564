/*
 * Draws one saved address as an outlined card, with a badge that tells a whitelisted address from
 * a favourite one.
 */
import { AddressLabels } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvCard, SvStatus, SvText, SvView } from '#/kit';
import { type AddressRecord, AddressTypeEnum } from '#/services/withdraw/types';
import { GlobalStyles } from '#/theme/globalStyles';

/** A saved address with its title, network, currency, memo and type. */
export const AddressSuggestionCard = ({ card }: { card?: AddressRecord }) => {
  const text = useText({ namespace: 'addresses' });
  // AddressInput looks the record up by id and may find none; the row is then empty.
  if (!card) return null;
  // Any type other than WHITELIST gets the favourite badge, so a further type would need its own
  // case here.
  const isWhitelisted = card.type === AddressTypeEnum.WHITELIST;
  return (
    <SvCard variant="outlined" style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
      <SvView style={[GlobalStyles.flexShrink, GlobalStyles.gp1]}>
        <SvText variant="caption-semiBold">{card.title}</SvText>
        <AddressLabels address={card} size="xs" />
      </SvView>
      <SvStatus
        variant={isWhitelisted ? 'main' : 'primaryDark'}
        size="xs"
        message={text(isWhitelisted ? 'whitelist' : 'favorite')}
      />
    </SvCard>
  );
};
