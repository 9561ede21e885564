/*
 * Combines a field showing the selected label with a modal sheet that lists the items. A press on
 * the field opens the sheet; a press on a row passes its value to `onChange` and closes the sheet.
 * The selection belongs to the parent, and only the open state is kept here.
 */
import { type ComponentType, memo, type ReactNode, useMemo } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { GlobalStyles } from '#/theme/globalStyles';
import type { TextVariant } from '#/theme/textVariants';
import { rowWithErrorBoundary } from './RowBoundary';
import { SvHint } from './SvHint';
import { SvListItem } from './SvListItem';
import { SvModal, type SvModalProps } from './SvModal';
import { SvSelectField, type SvSelectFieldProps } from './SvSelectField';
import { SvView } from './SvView';
import { SheetFlatList } from './sheet/SheetLists';

export type SelectItem<Value = unknown> = {
  value: Value;
  label: string;
  id?: string;
  subtitle?: string;
  description?: string;
  left?: ReactNode;
  right?: ReactNode;
  disabled?: boolean;
};

type RowLook = {
  titleVariant?: TextVariant;
  /** Renders the items and the value in the English font, with Latin digits. */
  forceEn?: boolean;
  listItemStyle?: StyleProp<ViewStyle>;
};

/**
 * The three omitted field props are set by the select itself: the text comes from the matching
 * item, the other two from the open state.
 */
type SvSelectProps<Value> = Omit<SvSelectFieldProps, 'value' | 'open' | 'onPress'> &
  RowLook & {
    items: SelectItem<Value>[];
    value?: Value | null;
    onChange?: (value: Value) => void;
    /**
     * Used only when `label` is empty, because the label is the first choice for the title.
     */
    modalTitle?: string;
    /** Height of the sheet; by default it fits its rows. */
    height?: number;
    /** For long lists: the rows scroll inside the sheet. */
    useFlatList?: boolean;
    hint?: string;
    /**
     * Drawn only with `useFlatList`; the plain list has no separators.
     */
    ItemSeparatorComponent?: ComponentType;
    listWrapperStyle?: StyleProp<ViewStyle>;
    /**
     * Spread after the select's own modal props, so it can replace any of them, including `open`
     * and `onClose`.
     */
    modalProps?: Partial<SvModalProps>;
  };

type SelectItemRowProps<Value> = RowLook & {
  item: SelectItem<Value>;
  onChoose: (value: Value) => void;
};

/**
 * `memo` loses the type parameter of the component; the cast restores it, so `onChoose` keeps the
 * type of the item's value.
 */
const SelectItemRow = memo(
  <Value,>({ item, onChoose, titleVariant, forceEn, listItemStyle }: SelectItemRowProps<Value>) => (
    <SvListItem
      title={item.label}
      subtitle={item.subtitle}
      description={item.description}
      left={item.left}
      right={item.right}
      disabled={item.disabled}
      textColor="textPrimary"
      titleVariant={titleVariant}
      forceEn={forceEn}
      style={listItemStyle}
      onPress={() => onChoose(item.value)}
    />
  ),
) as <Value>(props: SelectItemRowProps<Value>) => ReactNode;

/**
 * Items need an `id` when their values don't differ as strings: plain objects all become "[object
 * Object]", and 1 and '1' collide.
 */
const keyOf = ({ id, value }: SelectItem<unknown>) => id ?? String(value);

export const SvSelect = <Value,>({
  items,
  value,
  onChange,
  label,
  modalTitle,
  height,
  useFlatList = false,
  hint,
  titleVariant,
  forceEn,
  listItemStyle,
  ItemSeparatorComponent,
  listWrapperStyle,
  modalProps,
  ...fieldProps
}: SvSelectProps<Value>) => {
  const { open, onOpen, onClose } = useOpenClose();
  // Null and undefined mean no selection, even if an item has such a value. The match is by
  // identity, so an object value must be the same object as in `items`; without a match the field
  // shows its placeholder.
  const shown = useMemo(
    () =>
      value === undefined || value === null
        ? undefined
        : items.find((item) => item.value === value)?.label,
    [items, value],
  );

  const choose = (chosen: Value) => {
    onChange?.(chosen);
    onClose();
  };
  // Shared by both kinds of list, so rows look and act the same in each.
  const row = (item: SelectItem<Value>) => (
    <SelectItemRow
      key={keyOf(item)}
      item={item}
      onChoose={choose}
      titleVariant={titleVariant}
      forceEn={forceEn}
      listItemStyle={listItemStyle}
    />
  );

  // `height` switches three things together: a height of 400 gives one snap point at 400, turns
  // dynamic sizing off and lets the content fill the sheet. A height of 0 counts as none.
  return (
    <>
      <SvSelectField
        {...fieldProps}
        label={label}
        value={shown}
        forceEn={forceEn}
        open={open}
        onPress={() => {
          // Puts the keyboard away first, as it may still be open from a text input and would take
          // space from the sheet.
          Keyboard.dismiss();
          onOpen();
        }}
      />
      <SvModal
        open={open}
        onClose={onClose}
        title={label || modalTitle}
        points={height ? [height] : undefined}
        enableDynamicSizing={!height}
        {...modalProps}
      >
        <SvView
          style={[
            GlobalStyles.gp4,
            GlobalStyles.justifyContentBetween,
            Boolean(height) && GlobalStyles.flex1,
          ]}
        >
          <SvView style={[useFlatList && Boolean(height) && GlobalStyles.flex1, listWrapperStyle]}>
            {useFlatList ? (
              <SheetFlatList
                data={items}
                keyExtractor={keyOf}
                renderItem={rowWithErrorBoundary(({ item }) => row(item))}
                ItemSeparatorComponent={ItemSeparatorComponent}
                bounces={false}
                style={GlobalStyles.flexGrow}
              />
            ) : (
              items.map(row)
            )}
          </SvView>
          {hint ? (
            <SvHint variant="info_2" style={GlobalStyles.mx4}>
              {hint}
            </SvHint>
          ) : null}
        </SvView>
      </SvModal>
    </>
  );
};
