/*
 * Combines a trigger, a sheet with a search field and the list of currencies to choose from. The
 * trigger opens the sheet, the search text feeds `useSelectCurrencies`, and the resulting array
 * goes to both the main list and the recent currencies. A selection from either place goes through
 * `choose`, which closes the sheet and then reports the id. The selected currency belongs to the
 * caller: `currencyId` is only displayed here.
 */
import { cloneElement, memo, type ReactElement, type ReactNode, useState } from 'react';
import { MissingMarginList } from '#/components/MarketList/MissingMarkets';
import { ModalTextInput } from '#/components/ModalTextInput/ModalTextInput';
import { type RecentCurrenciesKind, useRecentCurrencies } from '#/data/app/recents';
import { useMissingMarginList } from '#/data/markets/marketData';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvModal, SvView } from '#/kit';
import { EmptyList } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { CurrencyList, type DisableRule } from './CurrencyList';
import {
  CurrencySelectPress,
  type CurrencyTriggerProps,
  type CurrencyTriggerVariant,
} from './CurrencySelectPress';
import { RecentCurrencies } from './RecentCurrencies';
import {
  NO_LIST_YET,
  type SelectCurrenciesOptions,
  useSelectCurrencies,
} from './useSelectCurrencies';

const SHORT_SHEET = 192;
const TALL_SHEET = 472;
/** Pickers for fewer `currenciesId` than this use the short sheet. */
const TALL_FROM = 3;

/**
 * `onPress`, `open` and `search` are left out because this component controls them. The remaining
 * trigger props reach only the default trigger, so they have no effect when `children` replaces
 * it.
 */
type CurrencySelectProps = Omit<CurrencyTriggerProps, 'onPress' | 'open'> &
  Omit<SelectCurrenciesOptions, 'search'> & {
    currencyId?: number | null;
    onItemPress?: (currencyId: number) => void;
    /** Replaces the default trigger; receives an `onPress`. */
    children?: ReactElement<{ onPress?: () => void }>;
    /**
     * The look of the trigger. The look of the rows is set separately, by `listVariant`.
     */
    variant?: CurrencyTriggerVariant;
    title?: string;
    fullScreen?: boolean;
    /** Shows the search field, the recent currencies and `headerExtraSlot` above the list. */
    showHeaderExtraSlot?: boolean;
    headerExtraSlot?: ReactNode;
    /** The key under which recently selected currencies are stored. */
    storageName?: RecentCurrenciesKind;
    dividerSeparator?: boolean;
    backgroundSeparator?: boolean;
    /**
     * Given to both the list and the recent currencies, so that the same rule applies in both
     * places.
     */
    disableRule?: DisableRule;
  };

/** A currency picker: the trigger and the sheet that it opens. */
export const CurrencySelect = memo(
  ({
    currencyId,
    onItemPress,
    children,
    variant = 'select',
    title,
    fullScreen = false,
    showHeaderExtraSlot = true,
    headerExtraSlot,
    storageName,
    listVariant = 'list',
    assetsAccount,
    hideEmptyAssets,
    numberToShow,
    withRial,
    useMarginCurrencies,
    currenciesId,
    dividerSeparator,
    backgroundSeparator,
    disableRule,
    ...triggerProps
  }: CurrencySelectProps) => {
    const text = useText();
    const { bottom } = useSafeArea();
    const { open, onOpen, onClose } = useOpenClose();
    const [search, setSearch] = useState('');
    const { addRecent } = useRecentCurrencies(storageName);
    // Runs while the sheet is closed too, so building the list doesn't wait for the first opening.
    const currencies = useSelectCurrencies({
      search,
      numberToShow,
      currenciesId,
      assetsAccount,
      listVariant,
      hideEmptyAssets,
      withRial,
      useMarginCurrencies,
    });

    // Hooks can't be called conditionally, so a picker that isn't limited to margin currencies
    // passes undefined instead of skipping the call.
    const missing = useMissingMarginList(useMarginCurrencies ? 'allowedTransferIds' : undefined);
    // Used only once a list has been built. Until then `currencies` is the `NO_LIST_YET` array
    // itself, which is recognised by reference, so a copy of it would show the empty view too
    // early.
    const empty = missing ? <MissingMarginList name={missing} /> : EmptyList;

    // The search text is state of this component and outlives the sheet. Without the reset, the
    // next opening would start with the old filter.
    const close = () => {
      onClose();
      setSearch('');
    };
    // Stores the recent currency before telling the caller, and only if there is a key to store it
    // under.
    const choose = (chosenId: number) => {
      close();
      // Lets the sheet start closing before the caller handles the selection.
      setTimeout(() => {
        if (storageName) addRecent(chosenId);
        onItemPress?.(chosenId);
      }, 0);
    };

    // Two ids give 192 and three give 472, as does a missing `currenciesId`; the bottom inset is
    // added to this below. The ids are counted as passed, not as found, so the sheet keeps its
    // height while the user types. A full-screen sheet ignores this value.
    const height = currenciesId && currenciesId.length < TALL_FROM ? SHORT_SHEET : TALL_SHEET;

    return (
      <>
        {children ? (
          cloneElement(children, { onPress: onOpen })
        ) : (
          <CurrencySelectPress
            {...triggerProps}
            currencyId={currencyId}
            variant={variant}
            open={open}
            onPress={onOpen}
          />
        )}
        <SvModal
          open={open}
          onClose={close}
          title={title || text('selectCryptoCurrency')}
          fullScreen={fullScreen}
          points={fullScreen ? undefined : [height + bottom]}
          headerExtraSlot={
            showHeaderExtraSlot ? (
              <SvView style={GlobalStyles.gp3}>
                <ModalTextInput
                  startIcon="search"
                  placeholder={text('search')}
                  value={search}
                  onChangeText={setSearch}
                />
                {storageName ? (
                  <RecentCurrencies
                    name={storageName}
                    currencies={currencies}
                    disableRule={disableRule}
                    onPress={choose}
                  />
                ) : null}
                {headerExtraSlot}
              </SvView>
            ) : undefined
          }
        >
          <CurrencyList
            inModal
            currencies={currencies}
            variant={listVariant}
            backgroundSeparator={backgroundSeparator}
            dividerSeparator={dividerSeparator}
            disableRule={disableRule}
            contentContainerStyle={{ paddingBottom: bottom }}
            ListEmptyComponent={currencies === NO_LIST_YET ? undefined : empty}
            onItemPress={choose}
          />
        </SvModal>
      </>
    );
  },
);
