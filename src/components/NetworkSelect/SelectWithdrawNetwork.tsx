/*
 * Sets up `NetworkSelect` for withdrawals, with a warning, a fee and a list of bordered rows in a
 * sheet of computed height. The networks and the amount come from the caller, and the fee appears
 * beside the title once a network is selected. A choice is reported first and followed by the
 * reset of the form's other fields.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvItemSeparator } from '#/kit';
import type { Currency } from '#/models/currency';
import type { Network } from '#/models/network';
import { BASE_RADIUS, GlobalStyles, LIST_BOTTOM_SHEET_HEIGHT } from '#/theme/globalStyles';
import { NetworkSelect, type NetworkSelectProps } from './NetworkSelect';
import { NetworkSelectFee } from './NetworkSelectFee';

/**
 * Used for the height sum and for the row style alike. The two must agree, or the computed list
 * height no longer fits the rows.
 */
const ROW_HEIGHT = 56;
const GAP = 16;
const MAX_LIST_HEIGHT = 380;
/** Height of the sheet's header and warning. */
const REST_HEIGHT = 232;

type SelectWithdrawNetworkProps = Pick<
  NetworkSelectProps,
  | 'value'
  | 'networks'
  | 'fieldError'
  | 'filterByTypeId'
  | 'disableRenderUI'
  | 'showDisabledItems'
  | 'filterUnaddressableNetworks'
> & {
  /** The amount as typed. */
  amount?: string;
  currency?: Currency | null;
  networksLoading?: boolean;
  selectedNetwork?: Network | null;
  onChange: (networkId: number) => void;
  /** Called after every selection, even if the network is the same. */
  resetFormFields?: () => void;
};

export const SelectWithdrawNetwork = ({
  networks = [],
  amount,
  currency,
  networksLoading,
  selectedNetwork,
  onChange,
  resetFormFields,
  ...selectProps
}: SelectWithdrawNetworkProps) => {
  const text = useText({ namespace: 'withdraw' });
  const { colors } = useAppTheme();
  const rows = networks.length;
  // There is one gap fewer than there are rows, so 3 rows add 2 * 16 = 32. Beyond 380 the list
  // stops growing and scrolls, which limits the sheet to 380 + 232 = 612.
  const listHeight = Math.min(
    LIST_BOTTOM_SHEET_HEIGHT(rows, ROW_HEIGHT, GAP * (rows - 1)),
    MAX_LIST_HEIGHT,
  );
  return (
    <NetworkSelect
      {...selectProps}
      type="withdraw"
      networks={networks}
      loading={networksLoading}
      hint={text('networkSelectionWarning')}
      height={listHeight + REST_HEIGHT}
      useFlatList
      listWrapperStyle={{ height: listHeight }}
      listItemStyle={[
        GlobalStyles.mx4,
        {
          height: ROW_HEIGHT,
          borderWidth: 1,
          borderColor: colors.border,
          borderRadius: BASE_RADIUS * 2,
        },
      ]}
      ItemSeparatorComponent={NetworkSeparator}
      titleEndSlot={
        selectedNetwork ? (
          <NetworkSelectFee network={selectedNetwork} amount={amount} currency={currency} />
        ) : undefined
      }
      onChange={(networkId) => {
        // An absent or zero id is ignored, so neither the selection nor the form changes.
        if (!networkId) return;
        // The new network is reported before the reset, so `resetFormFields` runs after the caller
        // has been told of it.
        onChange(networkId);
        resetFormFields?.();
      }}
    />
  );
};

/**
 * May be defined below its use, since it is read only when the component renders, after the module
 * has loaded.
 */
const NetworkSeparator = () => <SvItemSeparator size={GAP} style={GlobalStyles.mx4} />;
