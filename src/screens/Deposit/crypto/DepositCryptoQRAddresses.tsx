/*
 * Decides what stands in the place of the deposit address, going by the state in the crypto
 * deposit context. The order of the early returns matters: first no network, then an address still
 * to be created, then an inactive network, then a failed load. What remains is the QR card, which
 * shimmers until the address arrives and is followed by a second card if the address has a memo.
 */
import { RetryHint } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { useDepositCryptoContext } from './DepositCryptoProvider';
import { InfoQRCode } from './InfoQRCode';

type CreateAddressProps = {
  networkSymbol: string;
  /** The address is being refetched: it may have been created in the meantime. */
  isLoading: boolean;
  onCreateAddress: () => void;
};

const CreateAddress = ({ networkSymbol, isLoading, onCreateAddress }: CreateAddressProps) => {
  const text = useText({ namespace: 'deposit' });
  return (
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp4}>
      <SvText textAlign="center">
        {text('noAddressMade', { selectedNetworkSymbol: networkSymbol })}
      </SvText>
      <SvButton2 fullWidth loading={isLoading} onPress={onCreateAddress}>
        {text('createAddress')}
      </SvButton2>
    </SvCard>
  );
};

/** The deposit address on the selected network, with the memo if deposits need one to arrive. */
export const DepositCryptoQRAddresses = () => {
  const text = useText({ namespace: 'deposit' });
  const {
    currency,
    selectedNetwork,
    networkAddressData: own,
    networkAddressIsFetching,
    onRetryAddress,
    createUserNetworkAddress,
  } = useDepositCryptoContext();
  if (!selectedNetwork) return null;

  const { name } = selectedNetwork;
  // Null means that no address has been created, while undefined means that the answer is unknown.
  // A looser check would offer to create an address before the first answer is in.
  if (own === null) {
    return (
      <CreateAddress
        networkSymbol={name}
        isLoading={networkAddressIsFetching}
        onCreateAddress={createUserNetworkAddress}
      />
    );
  }
  if (selectedNetwork.depositIsInactive()) return null;
  // Comes before the QR card, whose shimmer would otherwise run on for as long as no address is
  // loaded.
  if (onRetryAddress) {
    return <RetryHint message={text('notLoaded')} onRetry={onRetryAddress} />;
  }
  return (
    <SvView style={GlobalStyles.gp4}>
      <InfoQRCode
        canShare
        isLoading={!own}
        title={text('addressText', {
          currencyName: currency.symbol.toUpperCase(),
          selectedNetworkSymbol: name,
        })}
        text={own?.address ?? ''}
      />
      {own?.hasTag && own.tag ? <InfoQRCode title={text('memo')} text={own.tag} /> : null}
    </SvView>
  );
};
