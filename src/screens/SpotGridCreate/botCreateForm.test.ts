/*
 * Checks the pure functions behind the bot form: what a filled form sends, what a copied bot fills
 * in, and which inputs the rules accept. No component is rendered and no request is made. Limits
 * are tested on both sides of the edge, because a value equal to a limit has to pass.
 */
import {
  type BotCreateForm,
  copiedFields,
  DEFAULT_BOT_CREATE_FORM_FIELD,
  startRequestOf,
  toFieldText,
  totalInvestmentOf,
} from './botCreateForm';
import {
  gridNumberValidation,
  huntingPriceValidation,
  investmentRequiredValidation,
  investmentValidation,
  lowerPriceValidation,
  lowFundValidation,
  upperPriceValidation,
} from './botCreateRules';

/**
 * Builds a complete form from a few fields. The spread is shallow: passing `invest` or
 * `huntingPrice` replaces that whole group, so its members must be given together.
 */
const form = (fields: Partial<BotCreateForm>): BotCreateForm => ({
  ...DEFAULT_BOT_CREATE_FORM_FIELD,
  gridNumber: '12',
  price: { low: '90', up: '110.5' },
  ...fields,
});

test('the base currency counts only while it is chosen', () => {
  const invest = { base: '0.5', quote: '100000' };
  // With the base currency: 600,000 × 0.5 + 100,000 = 400,000. Without it, the 0.5 left in the
  // field is ignored and only the quote amount remains.
  expect(totalInvestmentOf({ ...invest, useBase: true }, 600_000)).toBe(400_000);
  expect(totalInvestmentOf({ ...invest, useBase: false }, 600_000)).toBe(100_000);
  // `pairId` 11 comes from the default form, as it isn't passed here. `baseInvestment` is 0
  // although the base field still holds '0.5'.
  expect(startRequestOf(form({ invest: { ...invest, useBase: false } }))).toEqual({
    pairId: 11,
    gridNumber: 12,
    lowerPrice: 90,
    upperPrice: 110.5,
    baseInvestment: 0,
    quoteInvestment: 100_000,
  });
});

test('a tracking limit that was left empty is not sent as none at all', () => {
  // An empty text must not go through `Number`, which would turn it into 0 and so into a real
  // limit. It has to come out as undefined instead.
  const huntingPrice = { active: true, low: '1.5', up: '' };
  expect(startRequestOf(form({ huntingPrice }))).toMatchObject({
    lowerHuntingPrice: 1.5,
    upperHuntingPrice: undefined,
  });
  // Switching tracking off keeps the texts in the form, so '1.5' is still there. The request must
  // leave it out all the same.
  const off = startRequestOf(form({ huntingPrice: { ...huntingPrice, active: false } }));
  expect(off.lowerHuntingPrice).toBeUndefined();
});

test('a leaderboard names what to copy; an own bot is copied as it is, with its tracking', () => {
  // JavaScript writes the number 0.0000005 as "5e-7". The field needs plain digits, hence the
  // expected '0.0000005' further down.
  const bot = { pairId: 7, gridNumber: 9, lowerPrice: 0.0000005, upperPrice: '3' };
  // These figures differ from the bot's own, so the result shows which of the two sources was
  // used.
  const copyAttributes = { gridNumber: 20, lowerPrice: 1, upperPrice: 2 };
  expect(copiedFields({ ...bot, copyAttributes })).toEqual({
    pairId: 7,
    gridNumber: '20',
    price: { low: '1', up: '2' },
  });
  const tracking = { enableHuntPrice: true, huntPriceLower: 1, huntPriceUpper: 2.5 };
  expect(copiedFields({ ...bot, ...tracking })).toEqual({
    pairId: 7,
    gridNumber: '9',
    price: { low: '0.0000005', up: '3' },
    huntingPrice: { active: true, low: '1', up: '2.5' },
  });
  // A tracking limit of null becomes an empty field, while tracking itself stays active.
  const { huntingPrice } = copiedFields({ ...bot, ...tracking, huntPriceLower: null });
  expect(huntingPrice).toEqual({ active: true, low: '', up: '2.5' });
});

test.each([
  ['1035000.0000000000', '1035000'],
  ['0.0100200', '0.01002'],
  ['100', '100'],
  ['0.1234567890', '0.123456789'],
  ['1E-7', '0.0000001'],
])('the price "%s" fills its field with "%s"', (price, text) => {
  expect(toFieldText(price)).toBe(text);
});

// The rules are called while the table is built, so a row holds the finished result: an error
// message or undefined. The last column tells whether the input should be accepted.
test.each([
  ['at the market', lowerPriceValidation('100', 100), true],
  ['above the market', lowerPriceValidation('100.01', 100), false],
  ['below the market', upperPriceValidation('99.99', 100), false],
  ['upper price at the market', upperPriceValidation('100', 100), true],
  ['without a market price', upperPriceValidation('1', undefined), true],
  ['fewest orders', gridNumberValidation('2', 2, 80), true],
  ['most orders', gridNumberValidation('80', 2, 80), true],
  ['too many orders', gridNumberValidation('81', 2, 80), false],
  ['least tracking', huntingPriceValidation('0.2'), true],
  ['too little tracking', huntingPriceValidation('0.19'), false],
  ['most tracking', huntingPriceValidation('10'), true],
  ['too much tracking', huntingPriceValidation('10.01'), false],
  ['no tracking', huntingPriceValidation(''), true],
  ['the whole balance', lowFundValidation('5', 5), true],
  ['more than the balance', lowFundValidation('5.1', 5), false],
  ['a balance that is not known', lowFundValidation('5', undefined), true],
  ['nothing invested', investmentRequiredValidation('', 0), false],
  ['only the other currency invested', investmentRequiredValidation('', 10), true],
  ['the least investment', investmentValidation(10, 10), true],
  ['too little invested', investmentValidation(9, 10), false],
])('%s', (_case, message, isValid) => {
  // The rules signal a valid value by returning undefined, so only the presence of a message is
  // compared, not its text.
  expect(message === undefined).toBe(isValid);
});
