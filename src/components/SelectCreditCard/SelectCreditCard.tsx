/*
 * Lets the user pick one of their bank cards or add a new one. The loaded cards are filtered,
 * turned into select items, and the chosen one is drawn by CardRow. The first offered card is
 * reported to the caller by an effect, and the caller passes it back as `value`. The same refetch
 * serves the retry button and the form for adding a card.
 */
import { type ReactNode, useEffect, useMemo } from 'react';
import { AddCreditCard } from '#/components/AddCreditCard/AddCreditCard';
import { CreditCardImage } from '#/components/CreditCardImage/CreditCardImage';
import { useCreditCards } from '#/data/money/cards';
import { useLatest } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvSelect, SvText, SvTextButton } from '#/kit';
import { DashLine } from '#/kit/DashLine';
import type { CreditCard } from '#/models/creditCard';
import { pickerHeights } from '#/theme/globalStyles';
import { isolateDirection } from '#/utils/languageUtils';
import { CardRow, type CardUsage } from './CardRow';

const ROW_HEIGHT = 48;
const GAP = 8;

type SelectCreditCardProps = {
  usage?: CardUsage;
  value?: CreditCard | null;
  onChange?: (card: CreditCard) => void;
  /** Shows the IBAN instead of the card number in the list. */
  useSheba?: boolean;
  /** Returns true for cards that are listed but can't be selected. */
  disableItemFn?: (card: CreditCard) => boolean;
  /** By default the first card is selected while there is no value. */
  disableAutoSelect?: boolean;
  /** Label of the button that adds a card. */
  addCardText?: string;
  label?: string;
  fieldError?: { message?: string };
  helperText?: string;
  helperComponent?: ReactNode;
};

/** A picker for the user's verified bank cards. */
export const SelectCreditCard = ({
  usage,
  value,
  onChange,
  useSheba,
  disableItemFn,
  disableAutoSelect,
  addCardText,
  helperComponent,
  ...fieldProps
}: SelectCreditCardProps) => {
  const text = useText({ namespace: 'cards' });
  const { data: cards, isLoading, isError, refetch } = useCreditCards();

  // Unverified cards and cards without a number are left out, and for deposits the `isVandar` ones
  // too. The memo keeps the array stable, so the effect below doesn't run on every render.
  const offered = useMemo(
    () =>
      (cards ?? []).filter(
        (card) => card.isVerified() && card.cardNumber && !(usage === 'deposit' && card.isVandar),
      ),
    [cards, usage],
  );
  const items = offered.map((card) => ({
    label: `${text('bank')} ${isolateDirection(card.bankName || card.bankNameBaseOnLang)}`,
    value: card,
    id: String(card.cardId),
    left: <CreditCardImage bankInfo={card.bankInfo} isVandar={card.isVandar} size={24} />,
    right: <SvText ltr>{useSheba ? card.sheba : card.cardNumberStr()}</SvText>,
    disabled: disableItemFn?.(card),
  }));

  // Held in a ref so that an inline `onChange` from the caller doesn't rerun the effect.
  const latestOnChange = useLatest(onChange);
  useEffect(() => {
    const [first] = offered;
    if (first && !value && !disableAutoSelect) latestOnChange.current?.(first);
  }, [offered, value, disableAutoSelect, latestOnChange]);

  // A failed refetch with cards still in the cache doesn't count: the list stays usable.
  const isUnknown = isError && !cards;
  // Three cases: the list could not be loaded, it loaded without a usable card, or it is still
  // loading, which shows no text.
  const placeholder = isUnknown
    ? text('messages.listNotLoaded', { isCommon: true })
    : cards && offered.length === 0
      ? text('noCard')
      : '';
  // Uses the same row height and gap as the rendered list; changing one without the other would
  // make the sheet the wrong height.
  const heights = pickerHeights(offered.length, ROW_HEIGHT, GAP);

  return (
    <SvSelect
      {...fieldProps}
      size="lg"
      items={items}
      value={value}
      onChange={onChange}
      selectedSlot={<CardRow card={value} placeholder={placeholder} usage={usage} />}
      disabled={offered.length === 0 && !isLoading}
      titleEndSlot={
        <AddCreditCard
          size="sm"
          variant="text"
          endIcon="add_circle"
          style={{ height: 30 }}
          buttonTitle={addCardText}
          refetch={refetch}
        />
      }
      helperComponent={
        isUnknown ? (
          <SvTextButton
            variant="textMain"
            label={text('buttons.retry', { isCommon: true })}
            onPress={() => void refetch()}
          />
        ) : (
          helperComponent
        )
      }
      titleVariant="body1-semiBold"
      listItemStyle={{ height: ROW_HEIGHT }}
      ItemSeparatorComponent={CardSeparator}
      useFlatList
      height={heights.sheet}
      listWrapperStyle={{ height: heights.list }}
    />
  );
};

/**
 * The margins leave 1 of the gap for the line: with a gap of 8, 3.5 above and 3.5 below.
 */
const CardSeparator = () => <DashLine style={{ marginVertical: (GAP - 1) / 2 }} />;
