/*
 * Serves both manual methods: the user picks a source card and sees the destination to transfer
 * to, which is loaded by type. The choice stays in local state and isn't submitted from here. For
 * account transfers the destination also restricts the source, as cards of other banks are
 * disabled once its number is known.
 */
import { useState } from 'react';
import { GuideAccordion, SelectCreditCard } from '#/components';
import { useDepositCards } from '#/data/money/cards';
import { useText } from '#/data/ui/useText';
import { SvHint, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import type { CreditCard } from '#/models/creditCard';
import { GlobalStyles } from '#/theme/globalStyles';
import { isolateDirection } from '#/utils/languageUtils';
import { DestinationCard } from './DestinationCard';

const BOLD = [<SvText key="bold" variant="body2-bold" />];
const HINT_TEXT = { variant: 'body2-regular' } as const;

/**
 * Also part of the translation keys and guide tabs, such as 'card.source.note' and 'cardGuide', so
 * a further type needs its own texts.
 */
type ManualDepositType = 'card' | 'account';

const Hints = ({ type }: { type: ManualDepositType }) => {
  const text = useText({ namespace: 'deposit' });
  return type === 'account' ? (
    <SvHint textProps={HINT_TEXT}>
      <RichText ns="deposit" i18nKey="guides.account.3" components={BOLD} />
    </SvHint>
  ) : (
    <SvView style={GlobalStyles.gp4}>
      <SvHint textProps={HINT_TEXT}>
        <RichText ns="deposit" i18nKey="card.max" components={BOLD} />
      </SvHint>
      <SvHint variant="warning" textProps={HINT_TEXT}>
        {text('card.fee')}
      </SvHint>
    </SvView>
  );
};

/** An account transfer has to stay within one bank. Cards of an unknown bank are not excluded. */
const isOfOtherBank = (card: CreditCard, destination?: CreditCard | null): boolean => {
  // The bank is recognised by the leading digits of the card number. With code '123456', a
  // destination 1234560000000000 keeps the card selectable, and one that starts with 654321
  // disables it. Without a destination or code the result is false.
  const code = card.bankInfo?.code;
  return Boolean(destination?.cardNumber && code && !destination.cardNumber.startsWith(code));
};

/** Instructions for a transfer that the user makes in their own bank's app or at an ATM. */
export const AccountOrCardDeposit = ({ type }: { type: ManualDepositType }) => {
  const text = useText({ namespace: 'deposit' });
  // Separate from the card in the gateway form, so a choice here doesn't change that one.
  const [source, setSource] = useState<CreditCard>();
  // Only undefined counts as not loaded. Once there is data, neither a refetch nor its failure
  // replaces the destination with a loading state or a retry.
  const { data: destination, isFetching, isError, refetch } = useDepositCards(type);
  // Falls back to a general wording while the bank has no name. The text for adding a card checks
  // the name itself, so the fallback doesn't appear there.
  const bank = isolateDirection(destination?.bankName) || text('account.source.sameBank');
  const isAccount = type === 'account';
  return (
    <SvView style={GlobalStyles.gp4}>
      <SvView style={GlobalStyles.gp6}>
        <SelectCreditCard
          usage="deposit"
          disableAutoSelect
          label={text('card.source.title')}
          helperComponent={
            <SvText variant="caption-regular" color="textSecondary">
              {text(`${type}.source.note`, { bank })}
            </SvText>
          }
          addCardText={
            isAccount && destination?.bankName ? text('account.add', { bank }) : undefined
          }
          disableItemFn={isAccount ? (card) => isOfOtherBank(card, destination) : undefined}
          value={source}
          onChange={setSource}
        />
        <DestinationCard
          type={type}
          destinationCard={destination ?? null}
          destinationCardLoading={isFetching && destination === undefined}
          onRetry={isError && destination === undefined ? refetch : undefined}
        />
        <Hints type={type} />
      </SvView>
      <GuideAccordion type="guides" tab={type} count={2} />
      <GuideAccordion type="guides" tab={`${type}Guide`} count={3} listVariant="numeric" />
    </SvView>
  );
};
