/*
 * Connects the cards query to the list and puts the button for adding a card in the footer; both
 * share one `refetch`. Only a fetch without any data counts as loading, so a refetch leaves the
 * present cards on screen.
 */
import { AddCreditCard } from '#/components';
import { useCreditCards } from '#/data/money/cards';
import { useText } from '#/data/ui/useText';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { CreditCardsView } from './CreditCardsView';

export const CreditCardsScreen = () => {
  const text = useText({ namespace: 'cards' });
  const { data, isFetching, refetch } = useCreditCards();
  return (
    <ScreenWrapper
      topSpace
      fullScreen
      footerComponent={
        <AddCreditCard
          icon="add"
          buttonTitle={text('add')}
          refetch={refetch}
          style={GlobalStyles.flex1}
        />
      }
    >
      <CreditCardsView cards={data} isLoading={isFetching && !data} onRefresh={refetch} />
    </ScreenWrapper>
  );
};
