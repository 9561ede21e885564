/*
 * Makes up leaderboard rows from the sandbox seed, so that the same seed, kind and row draw the
 * same chances each time. Profit shrinks from row to row, and the yearly rate scales it by the
 * running time.
 */
import type { Pair } from './dictionary';
import { domainState, type State } from './state';
import { chance } from './walk';

const DAY = 86_400_000;
const ROWS = 12;

/** Generated leaderboard rows of anonymous users' bots, most profitable first. */
export const leaders = (state: State, pairs: Pair[], kind = 1) => {
  // Kept in the state from the first call on, so the dates stay the same between requests.
  const { at } = domainState(state, 'leaderboards', () => ({ at: Date.now() }));
  const popular = pairs.filter((pair) => !pair.base.isBox).slice(0, 16);
  return Array.from({ length: ROWS }, (_, i) => {
    const luck = (key: number) => chance(state.seed, kind, i, key);
    const days = 3 + Math.floor(luck(1) * 60);
    const profit = Number((26 * (1 - i / ROWS) * (0.9 + 0.1 * luck(2))).toFixed(2));
    return {
      pair: popular[Math.floor(luck(3) * popular.length)],
      profit_percent: profit,
      apr: Number(((profit * 365) / days).toFixed(2)),
      executed_orders_count: 20 + Math.floor(luck(4) * 400),
      started_at: new Date(at - (days + 1) * DAY).toISOString(),
      ended_at: new Date(at - DAY).toISOString(),
    };
  });
};
