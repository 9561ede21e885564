/*
 * Lists the cards with explanatory notes beneath, a skeleton while they load and a retry notice if
 * they could not be loaded. Failure has no prop of its own: `cards` still being undefined once
 * loading has ended is what stands for it.
 */
import { FlatList } from 'react-native';
import { PaginatedListFailed, VerticalListText } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvCard, SvItemSeparator, SvText, SvView } from '#/kit';
import { rowWithErrorBoundary } from '#/kit/RowBoundary';
import { ListLayout } from '#/layouts';
import type { CreditCard } from '#/models/creditCard';
import { GlobalStyles } from '#/theme/globalStyles';
import { CreditCardBox, CreditCardSkeleton } from './CreditCardBox';

const CreditCardsNotesView = () => {
  const text = useText({ namespace: 'cards' });
  // The number of notes is fixed here, so a further text in the translations appears only after
  // its key is added.
  const notes = [text('desc1'), text('desc2'), text('desc3')];
  return (
    <SvView style={[GlobalStyles.gp2, GlobalStyles.py5]}>
      <SvText variant="body2-medium" underlineWidth={1}>
        {text('description', { isCommon: true })}
      </SvText>
      <SvCard bgColor="background" topRounded bottomRounded>
        <VerticalListText items={notes.map((note) => ({ text: note }))} />
      </SvCard>
    </SvView>
  );
};

type CreditCardsViewProps = {
  /** Undefined until loaded. */
  cards?: CreditCard[];
  isLoading: boolean;
  /**
   * Called by the retry notice and, through each box, after a card has been removed.
   */
  onRefresh: () => unknown;
};

/**
 * The header tests `cards` itself and not its length: an empty array is a valid answer and shows
 * just the notes. Padding and separator are given to the layout as well as to the list, so change
 * them in both places to keep the skeleton in line with the cards.
 */
export const CreditCardsView = ({ cards, isLoading, onRefresh }: CreditCardsViewProps) => (
  <SvCard fullscreen topRounded disablePadding>
    <ListLayout
      isLoading={isLoading}
      LoadingSkeleton={CreditCardSkeleton}
      contentContainerStyle={GlobalStyles.p4}
      ItemSeparatorComponent={SvItemSeparator}
    >
      <FlatList
        data={cards}
        keyExtractor={({ cardId }) => String(cardId)}
        renderItem={rowWithErrorBoundary(({ item }) => (
          <CreditCardBox creditCard={item} onRefresh={onRefresh} />
        ))}
        ItemSeparatorComponent={SvItemSeparator}
        ListHeaderComponent={cards ? null : <PaginatedListFailed onRetry={onRefresh} />}
        ListFooterComponent={CreditCardsNotesView}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={GlobalStyles.p4}
      />
    </ListLayout>
  </SvCard>
);
