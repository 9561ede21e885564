/*
 * Replays sequences of form events and price answers through `nextConvertState` and compares the
 * resulting currencies, amounts and side. Each case starts from the default form. Answers can be
 * delivered late, which shows that only the pending `fill` accepts a price.
 */
import {
  type ConvertEvent,
  type ConvertState,
  DEFAULT_CONVERT_FORM_FIELD,
  type Fill,
  nextConvertState,
} from './convertForm';

/**
 * The expected results use these ids while the start state uses the app's constants, so the values
 * for rial and tether must agree with them.
 */
const RIAL = 2;
const TETHER = 9;
const BITCOIN = 1;

const START: ConvertState = { ...DEFAULT_CONVERT_FORM_FIELD, fill: null };

/** The response to the latest `fill`, or to the `fill` that event `ofStep` left. */
type Answer = { answer: string; ofStep?: number };
type Step = ConvertEvent | Answer;

/**
 * Events go straight to the reducer. An answer becomes a `priced` event that carries the very
 * `fill` object an event left behind, because the reducer compares by identity and a copy would be
 * dropped.
 */
const run = (steps: Step[]) => {
  // Gets one entry per event and none per answer, so `ofStep` counts events only. In `[sell,
  // pay('500'), reset]`, index 1 is the fill of the payment and index 0 is null.
  const fills: (Fill | null)[] = [];
  return steps.reduce<ConvertState>((state, step) => {
    if ('type' in step) {
      const next = nextConvertState(state, step);
      fills.push(next.fill);
      return next;
    }
    const fill = step.ofStep === undefined ? state.fill : fills[step.ofStep];
    // With no fill to answer, the step is skipped.
    return fill ? nextConvertState(state, { type: 'priced', fill, amount: step.answer }) : state;
  }, START);
};

const pay = (amount: string): Step => ({ type: 'typed', amountType: 'BASE', amount });
const receive = (amount: string): Step => ({ type: 'typed', amountType: 'QUOTE', amount });
const pickPaid = (currencyId: number): Step => ({
  type: 'currencyPicked',
  amountType: 'BASE',
  currencyId,
});
const pickReceived = (currencyId: number): Step => ({
  type: 'currencyPicked',
  amountType: 'QUOTE',
  currencyId,
});
const sell: Step = { type: 'sideChosen', orderSide: 'SELL' };

/**
 * Each row holds a name, the steps, the expected paid and received sides, and the order side if it
 * isn't BUY. In the case of the older amount, "6" fills the received side and clears `fill`; the
 * late "5" then belongs to a fill that is no longer pending, so "6" stays.
 */
const CASES: [string, Step[], base: [number, string], quote: [number, string], string?][] = [
  ['the received side follows', [pay('500'), { answer: '5' }], [RIAL, '500'], [TETHER, '5']],
  ['the paid side follows', [receive('5'), { answer: '500' }], [RIAL, '500'], [TETHER, '5']],
  [
    'an answer for an older amount is dropped',
    [pay('500'), pay('600'), { answer: '6' }, { answer: '5', ofStep: 0 }],
    [RIAL, '600'],
    [TETHER, '6'],
  ],
  [
    'typing on the other side calls off the first answer',
    [pay('500'), receive('7'), { answer: '5', ofStep: 0 }],
    [RIAL, '500'],
    [TETHER, '7'],
  ],
  [
    'a new currency empties both sides, and a late answer does not fill them',
    [pay('500'), pickReceived(BITCOIN), { answer: '5', ofStep: 0 }],
    [RIAL, ''],
    [BITCOIN, ''],
  ],
  [
    'the same currency again changes nothing',
    [pay('500'), pickPaid(RIAL), { answer: '5' }],
    [RIAL, '500'],
    [TETHER, '5'],
  ],
  [
    "picking the other side's currency swaps them",
    [pay('500'), pickPaid(TETHER)],
    [TETHER, ''],
    [RIAL, ''],
    'SELL',
  ],
  [
    'choosing the other side swaps, choosing it again does not',
    [pay('500'), sell, sell],
    [TETHER, ''],
    [RIAL, ''],
    'SELL',
  ],
  [
    'a full reset ends at the defaults, whatever side was chosen',
    [sell, pay('500'), { type: 'reset', full: true }],
    [RIAL, ''],
    [TETHER, ''],
  ],
  [
    'the other reset keeps currencies and side',
    [sell, pay('500'), { type: 'reset', full: false }, { answer: '5', ofStep: 1 }],
    [TETHER, ''],
    [RIAL, ''],
    'SELL',
  ],
];

// `toMatchObject` ignores the fields not listed here, such as `fill` and `showConvertDetailModal`.
test.each(CASES)('%s', (_, steps, base, quote, orderSide = 'BUY') => {
  expect(run(steps)).toMatchObject({
    base: { currencyId: base[0], amount: base[1] },
    quote: { currencyId: quote[0], amount: quote[1] },
    orderSide,
  });
});
