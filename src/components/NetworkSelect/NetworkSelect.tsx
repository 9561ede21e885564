/*
 * Turns a list of networks into the items of a select field and shows a skeleton while they load.
 * The filter options go to `networkItems`, which decides what is offered and what is disabled, and
 * the remaining props go to `SvSelect`. The choice itself is held by the caller through `value`
 * and `onChange`.
 */
import { type ComponentProps, useMemo } from 'react';
import { useText } from '#/data/ui/useText';
import { SvSelect } from '#/kit';
import type { Network } from '#/models/network';
import { NetworkSelectSkeleton } from './NetworkSelectSkeleton';
import { type NetworkItemOptions, networkItems } from './networkItems';

type SelectProps = Pick<
  ComponentProps<typeof SvSelect<number>>,
  | 'value'
  | 'onChange'
  | 'hint'
  | 'helperText'
  | 'fieldError'
  | 'titleEndSlot'
  | 'height'
  | 'listItemStyle'
  | 'listWrapperStyle'
  | 'useFlatList'
  | 'ItemSeparatorComponent'
>;

export type NetworkSelectProps = SelectProps &
  NetworkItemOptions & {
    networks?: readonly Network[];
    loading?: boolean;
    disableRenderUI?: boolean;
  };

/**
 * Turns off dragging the sheet by its content and by its handle.
 */
const STEADY = { enableContentPanningGesture: false, enableHandlePanningGesture: false };
/**
 * A shared default, since a new `[]` on each render would defeat the memo on `items`.
 */
const NONE: Network[] = [];

/** Selects the network of a deposit or withdrawal. */
export const NetworkSelect = ({
  networks = NONE,
  type,
  loading = false,
  disableRenderUI = false,
  showDisabledItems,
  filterByTypeId,
  filterUnaddressableNetworks,
  ...selectProps
}: NetworkSelectProps) => {
  const text = useText({ namespace: 'deposit' });
  const items = useMemo(
    () =>
      networkItems(networks, text, {
        type,
        showDisabledItems,
        filterByTypeId,
        filterUnaddressableNetworks,
      }),
    [networks, text, type, showDisabledItems, filterByTypeId, filterUnaddressableNetworks],
  );
  // Comes before the loading check, so that not even the skeleton is drawn. Both returns must stay
  // below the hooks.
  if (disableRenderUI) return null;
  if (loading) return <NetworkSelectSkeleton />;
  return (
    <SvSelect
      {...selectProps}
      items={items}
      forceEn
      label={text('selectNetwork', { isCommon: true })}
      placeholder={text('selectNetworkPlaceholder', { isCommon: true })}
      disabled={networks.length === 0}
      modalProps={STEADY}
    />
  );
};
