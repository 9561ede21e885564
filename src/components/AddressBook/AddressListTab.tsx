/*
 * Loads one list of addresses, narrows it to the currency and network in the context and renders
 * the cards. On the address book's page it may add the whitelist switch; in the withdrawal sheet
 * it uses the sheet's list and can show a hint above disabled addresses. The networks of the
 * currency are requested for a withdrawal only and feed the same filter. That filter is also
 * handed to the empty state, which uses it to check whether a safe address would have matched.
 */
import { FlatList } from 'react-native';
import { PaginatedListFailed } from '#/components/PaginatedList/slots';
import { RIAL_CURRENCY_ID } from '#/constants/identifiers';
import {
  type AddressFilter,
  type AddressListType,
  filterAddresses,
  useAddressList,
} from '#/data/money/addresses';
import { useNetworksService } from '#/data/money/networks';
import { useLang, useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvItemSeparator, SvText, SvView } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { SheetFlatList } from '#/kit/sheet/SheetLists';
import { EmptyList, ListLayout } from '#/layouts';
import { RichText } from '#/locales/RichText';
import { AddressTypeEnum } from '#/services/withdraw/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { isolateDirection } from '#/utils/languageUtils';
import { ActivateWhitelist } from './ActivateWhitelist';
import { useAddressBook } from './AddressBookContext';
import { AddressCard } from './AddressCard';

/** Explains why the safe addresses are disabled, with a link to the switch that enables them. */
const AddressListHeader = () => {
  const text = useText({ namespace: 'addresses' });
  const { isEn } = useLang();
  // The callback is optional in the context, so without it the link does nothing.
  const { onNavigationToAddressList } = useAddressBook();
  return (
    <SvHint
      variant="warning"
      style={GlobalStyles.mb4}
      slot={
        <SvView style={[GlobalStyles.gp2, GlobalStyles.alignItemsStart]}>
          <SvText>
            <RichText
              ns="addresses"
              i18nKey="disabledWhitelistWarning"
              components={[<SvText key="off" variant="body1-bold" />]}
            />
          </SvText>
          <SvButton2
            size="sm"
            variant="link"
            endIcon={isEn ? 'arrow_forward' : 'arrow_back'}
            onPress={() => onNavigationToAddressList?.('whitelist')}
          >
            {text('goToActivationPage')}
          </SvButton2>
        </SvView>
      }
    />
  );
};

type NoAddressesProps = {
  filter: AddressFilter;
  /** The list was requested without the safe addresses, because the whitelist is off. */
  isWithoutSafe: boolean;
};

/**
 * Chooses the message in a fixed order: nothing while the safe addresses load, a retry if they
 * failed, then a pointer to the whitelist tab if a safe address matches, and otherwise the reason
 * for the empty list.
 */
const NoAddresses = ({ filter, isWithoutSafe }: NoAddressesProps) => {
  const text = useText({ namespace: 'addresses' });
  const { currency, network } = useAddressBook();
  const names = {
    currency: isolateDirection(currency?.nameText()),
    network: isolateDirection(network?.name),
  };
  // Requested only if the caller's list lacks the safe addresses; otherwise there is nothing more
  // to find.
  const safe = useAddressList('whitelist', isWithoutSafe);
  if (isWithoutSafe && safe.isLoading) return null;
  if (safe.isError) return <PaginatedListFailed onRetry={safe.refetch} />;

  // Uses the filter of the empty list, so a safe address for another currency or network doesn't
  // count. Without a response the list is taken as empty.
  const isSafeElsewhere = filterAddresses(safe.addresses ?? [], filter).length > 0;
  // Names what the list was narrowed by: a currency without a network gives `emptyList.currency`,
  // and neither of them gives `emptyList.main`.
  const reason = currency
    ? text(network ? 'emptyList.both' : 'emptyList.currency', names)
    : text(network ? 'emptyList.network' : 'emptyList.main', names);
  return (
    <EmptyList
      text={isSafeElsewhere ? text('safeElsewhere', { tab: text('whitelist') }) : reason}
      description={text('pressAddNewAddressDescription')}
    />
  );
};

export const AddressListTab = ({ type }: { type: AddressListType }) => {
  const { usage, currency, network, onSelect } = useAddressBook();
  const isWithdraw = usage === 'withdraw';
  const currencyId = currency?.currencyId;

  // Rials are withdrawn to bank accounts, which the address book doesn't contain.
  const list = useAddressList(type, currencyId !== RIAL_CURRENCY_ID);
  // The 0 only satisfies the parameter's type, because the request isn't enabled without a
  // currency.
  const { networksData, networksLoading, networksIsError, networksRefetch } = useNetworksService({
    currencyId: currencyId ?? 0,
    isEnabled: isWithdraw && Boolean(currencyId),
  });
  // Networks from an earlier response are good enough if a later request fails. With none at all,
  // the filter would lack the networks of the currency, so the failure is shown instead of a list
  // that may be wrong.
  const isUnknown = list.isError || (networksIsError && !networksData);

  const filter = {
    currencyId,
    networkTypeId: network?.typeId,
    networkTypeIdList: networksData?.map(({ typeId }) => typeId),
  };
  // Stays undefined until the list is there. The check for a length of 0 then fails, so a list
  // that hasn't arrived isn't reported as empty.
  const addresses = list.addresses && filterAddresses(list.addresses, filter);
  // Tested after filtering. The switch is shown above the list only if there is a safe address in
  // it to apply to.
  const hasSafeAddress = addresses?.some((one) => one.type === AddressTypeEnum.WHITELIST);
  // Concerns the whitelist tab alone: while the whitelist is off, the "all" tab leaves out the
  // safe addresses instead of disabling them.
  const disabled = type === 'whitelist' && !list.isWhitelistOn;

  // Either request may have caused the failure. The list is refetched in any case, the networks
  // only if they failed.
  const retry = () => {
    list.refetch();
    if (networksIsError) void networksRefetch();
  };
  const List = isWithdraw ? SheetFlatList : FlatList;
  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.gp4]}>
      {!isWithdraw && type !== 'favorite' && hasSafeAddress ? <ActivateWhitelist /> : null}
      {isUnknown ? (
        <PaginatedListFailed onRetry={retry} />
      ) : (
        <ListLayout
          isLoading={list.isLoading || networksLoading}
          isEmpty={addresses?.length === 0}
          emptyComponent={
            <NoAddresses filter={filter} isWithoutSafe={type === 'all' && !list.isWhitelistOn} />
          }
        >
          <List
            data={addresses}
            keyExtractor={({ id }) => String(id)}
            renderItem={rowWithErrorBoundary(({ item }) => (
              <AddressCard address={item} disabled={disabled} onSelect={onSelect} />
            ))}
            ItemSeparatorComponent={SvItemSeparator}
            ListHeaderComponent={isWithdraw && disabled ? AddressListHeader : null}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={GlobalStyles.pb4}
          />
        </ListLayout>
      )}
    </SvView>
  );
};
