/*
 * Puts the provider around the spot history view, because the view and its lists read that
 * context.
 */
import { ScreenWrapper } from '#/layouts';
import { TransactionsSpotProvider } from './TransactionsSpotProvider';
import { TransactionsSpotView } from './TransactionsSpotView';

export const TransactionsSpotScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <TransactionsSpotProvider>
      <TransactionsSpotView />
    </TransactionsSpotProvider>
  </ScreenWrapper>
);
