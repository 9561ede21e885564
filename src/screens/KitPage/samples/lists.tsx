/*
 * Drives PaginatedList through its full, empty, loading and failed states with generated rows. The
 * buttons set the state, from which the list, the loading flag and the retry handler are derived
 * on each render. Page and refresh counters are kept separately, so returning to the full state
 * shows as many rows as before.
 */
import { useState } from 'react';
import { PaginatedList } from '#/components';
import { SvButton2, SvItemSeparator, SvListItem, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { Sample } from '../Sample';

const PAGE = 12;
/**
 * Numbers start at 1: two pages give 24 items, 1 to 24.
 */
const rowsOf = (pages: number) => Array.from({ length: pages * PAGE }, (_, i) => i + 1);

const STATES = ['full', 'empty', 'loading', 'failed'] as const;

export const Lists = () => {
  const [state, setState] = useState<(typeof STATES)[number]>('full');
  const [pages, setPages] = useState(1);
  const [pulls, setPulls] = useState(0);
  // Three of the four states pass an empty list, so they differ by the flags and handlers set
  // below. In the full state more is offered while pages is below 6, and six pages make 72 rows.
  // Fetching waits 600 ms and uses the updater form because the timer runs after the render that
  // started it. A retry handler exists just in the failed state, and it switches back to full.
  const list = state === 'full' ? rowsOf(pages) : [];
  return (
    <Sample name="PaginatedList">
      <SvView row style={GlobalStyles.gp2}>
        {STATES.map((name) => (
          <SvButton2
            key={name}
            testID={`list-${name}`}
            size="sm"
            variant="text"
            onPress={() => setState(name)}
          >
            {name}
          </SvButton2>
        ))}
      </SvView>
      <SvView style={{ height: 480 }}>
        <PaginatedList
          list={list}
          hasMore={pages < 6}
          isLoading={state === 'loading'}
          onFetchMore={() => setTimeout(() => setPages((known) => known + 1), 600)}
          onRefresh={() => setPulls(pulls + 1)}
          onRetry={state === 'failed' ? () => setState('full') : undefined}
          withBackToTop
          nestedScrollEnabled
          ItemSeparatorComponent={SvItemSeparator}
          ListHeaderComponent={<SvListItem title={`onRefresh: ${pulls}`} />}
          renderItem={({ item }) => <SvListItem title={String(item)} arrowEnd />}
        />
      </SvView>
    </Sample>
  );
};
