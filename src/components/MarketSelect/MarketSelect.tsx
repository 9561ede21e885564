/*
 * Joins the trigger, the search field and the market list of a picker through two pieces of state,
 * whether the sheet is open and what is searched. A press on the trigger opens the sheet, and the
 * field writes the search text that flows down to the list. A choice in the list hands the pair id
 * to the caller and then closes the sheet. The search text lives above the sheet's content because
 * the field and the list are siblings that share it.
 */
import { cloneElement, type ReactElement, type ReactNode, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { BackToTopButton } from '#/components/BackToTopButton/BackToTopButton';
import type { MarketListHandle, MarketListProps } from '#/components/MarketList/MarketList';
import { MarketTabList } from '#/components/MarketTabList/MarketTabList';
import { useBackToTopButton } from '#/data/ui/useBackToTopButton';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvModal, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { MarketSearchField } from './MarketSearchField';
import { MarketSelectPress, type MarketSelectPressProps } from './MarketSelectPress';

type ListProps = Pick<
  MarketListProps,
  'showFav' | 'showLeveragePairs' | 'pagingEnabled' | 'ListHeaderComponent' | 'onItemPress'
>;

export type MarketSelectProps = ListProps &
  MarketSelectPressProps & {
    /** Replaces the default trigger; receives an `onPress`. */
    children?: ReactElement<{ onPress?: () => void }>;
    /** Content below the search field. */
    headerExtraSlot?: ReactNode;
  };

/**
 * The same ref goes to the list and to the back-to-top hook, so the button scrolls this very list.
 * The fixed props follow the spread and therefore win over props of the same name. `isModal` also
 * makes `MarketTabList` keep its tabs above the scrolling rows.
 */
const SheetList = ({ search, ...listProps }: ListProps & { search: string }) => {
  const { bottom } = useSafeArea();
  const list = useRef<MarketListHandle>(null);
  const { fadeAnim, handleScroll, scrollToTop } = useBackToTopButton(list);
  return (
    <SvView style={GlobalStyles.flex1}>
      <MarketTabList
        ref={list}
        {...listProps}
        isModal
        enableAssets
        backgroundSeparator
        variant="list"
        search={search}
        contentContainerStyle={{ paddingBottom: bottom }}
        onScroll={handleScroll}
      />
      <BackToTopButton visible={fadeAnim} useSafeAreaBottom onPress={scrollToTop} />
    </SvView>
  );
};

/** A market picker: the trigger and the sheet that it opens. */
export const MarketSelect = ({
  children,
  showFav,
  showLeveragePairs,
  pagingEnabled = false,
  ListHeaderComponent,
  headerExtraSlot,
  onItemPress,
  ...triggerProps
}: MarketSelectProps) => {
  const text = useText();
  const { open, onOpen, onClose } = useOpenClose();
  const [search, setSearch] = useState('');

  // Serves both a dismissal and a choice. This state outlives the sheet, so without the reset the
  // next opening would start with the old search.
  const close = () => {
    onClose();
    setSearch('');
  };
  // Wraps the caller's handler, because passing that straight to the list would leave the sheet
  // open after a choice.
  const choose = (pairId: number) => {
    onItemPress?.(pairId);
    close();
    Keyboard.dismiss();
  };

  // `cloneElement` replaces an `onPress` that the child already has. The default trigger gets
  // `onOpen` after its spread for the same effect.
  return (
    <>
      {children ? (
        cloneElement(children, { onPress: onOpen })
      ) : (
        <MarketSelectPress {...triggerProps} onPress={onOpen} />
      )}
      <SvModal
        fullScreen
        open={open}
        onClose={close}
        title={text('selectMarket')}
        headerExtraSlot={
          <SvView style={GlobalStyles.gp3}>
            <MarketSearchField value={search} onChange={setSearch} />
            {headerExtraSlot}
          </SvView>
        }
      >
        <SheetList
          search={search}
          showFav={showFav}
          showLeveragePairs={showLeveragePairs}
          pagingEnabled={pagingEnabled}
          ListHeaderComponent={ListHeaderComponent}
          onItemPress={choose}
        />
      </SvModal>
    </>
  );
};
