/**
 * A traded currency: id, symbol, English and Persian name, price in tether, colour, decimals of
 * an amount, daily volatility (0.03 = 3 %) and daily trading volume in tether.
 */
export type CoinRow = [
  id: number,
  symbol: string,
  en: string,
  fa: string,
  price: number,
  color: string,
  precision: number,
  swing: number,
  dayVolume: number,
];

export const BITCOIN = 1;
export const RIAL = 2;
export const RIPPLE = 5;
export const TETHER = 9;
export const GOLD = 439;
export const SILVER = 463;
export const TESSALY = 406;
export const QUORREL = 283;

/** Price of one tether in rials when the sandbox starts. */
export const TETHER_IN_RIAL = 1_052_000;

const KNOWN_COINS: CoinRow[] = [
  [1, 'BTC', 'Bitcoin', 'بیت‌کوین', 96420, 'F7931A', 8, 0.025, 4_200_000],
  [9, 'USDT', 'Tether', 'تتر', 1, '26A17B', 2, 0.006, 9_800_000],
  [3, 'ETH', 'Ethereum', 'اتریوم', 3385, '627EEA', 6, 0.032, 2_600_000],
  [4, 'LTC', 'Litecoin', 'لایت‌کوین', 104.6, '345D9D', 5, 0.034, 240_000],
  [5, 'XRP', 'Ripple', 'ریپل', 2.31, '23292F', 2, 0.04, 1_150_000],
  [6, 'BNB', 'Binance_Coin', 'بایننس‌کوین', 694, 'F3BA2F', 5, 0.027, 420_000],
  [7, 'SOL', 'Solana', 'سولانا', 189.4, '9945FF', 5, 0.045, 980_000],
  [8, 'ADA', 'Cardano', 'کاردانو', 0.894, '0033AD', 2, 0.042, 510_000],
  [10, 'DOGE', 'Dogecoin', 'دوج‌کوین', 0.3176, 'C2A633', 1, 0.05, 1_320_000],
  [12, 'TRX', 'Tron', 'ترون', 0.2514, 'EF0027', 1, 0.025, 760_000],
  [13, 'SHIB', 'Shiba_Inu', 'شیبا اینو', 0.00002174, 'FFA409', 0, 0.055, 880_000],
  [14, 'TON', 'Toncoin', 'تون‌کوین', 5.42, '0098EA', 3, 0.037, 690_000],
  [15, 'DOT', 'Polkadot', 'پولکادات', 6.87, 'E6007A', 3, 0.041, 190_000],
  [16, 'AVAX', 'Avalanche', 'آوالانچ', 37.6, 'E84142', 4, 0.046, 210_000],
  [17, 'LINK', 'Chainlink', 'چین‌لینک', 22.1, '2A5ADA', 4, 0.044, 230_000],
  [18, 'BCH', 'Bitcoin_Cash', 'بیت‌کوین‌کش', 446, '0AC18E', 5, 0.036, 120_000],
  [19, 'XLM', 'Stellar', 'استلار', 0.367, '14B6E7', 1, 0.046, 170_000],
  [20, 'ETC', 'Ethereum-Classic', 'اتریوم‌کلاسیک', 26.4, '328332', 4, 0.04, 96_000],
  [21, 'ATOM', 'Cosmos', 'کازماس', 6.52, '2E3148', 3, 0.043, 88_000],
  [22, 'UNI', 'Uniswap', 'یونی‌سواپ', 13.7, 'FF007A', 4, 0.048, 93_000],
  [23, 'FIL', 'Filecoin', 'فایل‌کوین', 5.06, '0090FF', 3, 0.047, 74_000],
  [24, 'NEAR', 'Near_Protocol', 'نیر پروتکل', 5.19, '00C08B', 3, 0.05, 82_000],
  [25, 'APT', 'Aptos', 'آپتوس', 9.14, '2DD8A3', 3, 0.052, 71_000],
  [26, 'ARB', 'Arbitrum', 'آربیتروم', 0.742, '28A0F0', 2, 0.054, 92_000],
  [27, 'OP', 'Optimism', 'آپتیمیزم', 1.78, 'FF0420', 2, 0.055, 66_000],
  [28, 'SUI', 'Sui', 'سویی', 4.12, '4DA2FF', 3, 0.058, 260_000],
  [29, 'PEPE', 'Pepe', 'پپه', 0.00001786, '3D9B35', 0, 0.07, 340_000],
  [30, 'FLOKI', 'Floki', 'فلوکی', 0.0001718, 'E09A2B', 0, 0.066, 96_000],
  [31, 'NOT', 'Notcoin', 'نات‌کوین', 0.006112, '1F1F1F', 0, 0.06, 310_000],
  [32, 'GRT', 'The_Graph', 'گراف', 0.2019, '6747ED', 1, 0.05, 42_000],
  [33, 'SAND', 'The_Sandbox', 'سندباکس', 0.5587, '04ADEF', 1, 0.052, 58_000],
  [34, 'MANA', 'Decentraland', 'دیسنترالند', 0.4706, 'FF2D55', 1, 0.05, 49_000],
  [35, 'AXS', 'Axie_Infinity', 'اکسی اینفینیتی', 6.28, '0055D5', 3, 0.05, 37_000],
  [36, 'GALA', 'Gala', 'گالا', 0.03527, '1C1C28', 0, 0.056, 54_000],
  [37, 'CHZ', 'Chiliz', 'چیلیز', 0.08311, 'CD0124', 1, 0.049, 33_000],
  [38, 'AAVE', 'Aave', 'آوه', 324, 'B6509E', 5, 0.05, 61_000],
  [39, 'MKR', 'Maker', 'میکر', 1504, '1AAB9B', 6, 0.042, 27_000],
  [40, 'CRV', 'Curve', 'کرو', 0.912, 'A5340C', 2, 0.06, 44_000],
  [41, 'LDO', 'Lido', 'لیدو', 1.83, '00A3FF', 2, 0.056, 38_000],
  [42, 'SNX', 'Synthetix', 'سینتتیکس', 2.06, '5FCDF9', 2, 0.052, 18_000],
  [43, 'COMP', 'Compound', 'کامپوند', 74.8, '00D395', 4, 0.047, 15_000],
  [44, 'INJ', 'Injective', 'اینجکتیو', 20.6, '00C3F0', 4, 0.057, 52_000],
  [45, 'IMX', 'Immutable', 'ایمیوتبل', 1.32, '17B5CB', 2, 0.053, 25_000],
  [46, 'RNDR', 'Render', 'رندر', 7.15, 'CF1011', 3, 0.055, 47_000],
  [47, 'FET', 'Fetch', 'فچ', 1.29, '1F2B5B', 2, 0.058, 56_000],
  [48, 'ALGO', 'Algorand', 'الگورند', 0.3382, '2B2B2B', 1, 0.048, 45_000],
  [49, 'VET', 'VeChain', 'وی‌چین', 0.04716, '15BDFF', 0, 0.048, 36_000],
  [50, 'HBAR', 'Hedera', 'هدرا', 0.2748, '222222', 1, 0.056, 120_000],
  [51, 'EOS', 'Eos', 'ایاس', 0.7934, '443F54', 2, 0.046, 29_000],
  [52, 'XTZ', 'Tezos', 'تزوس', 1.27, '2C7DF7', 2, 0.045, 17_000],
  [53, 'ZEC', 'Zcash', 'زی‌کش', 56.2, 'F4B728', 4, 0.05, 21_000],
  [54, 'DASH', 'Dash', 'دش', 38.9, '008CE7', 4, 0.046, 19_000],
  [55, 'QTUM', 'Qtum', 'کوانتوم', 3.07, '2E9AD0', 2, 0.044, 9_000],
  [56, 'BAT', 'Basic_Attention', 'بت', 0.2406, 'FF5000', 1, 0.045, 8_000],
  [57, 'ENJ', 'Enjin', 'انجین', 0.2153, '7866D5', 1, 0.05, 7_500],
  [58, 'ONE', 'Harmony', 'هارمونی', 0.02671, '00AEE9', 0, 0.052, 5_200],
  [59, 'CELO', 'Celo', 'سلو', 0.6512, 'D9C436', 1, 0.051, 4_800],
  [60, 'FLOW', 'Flow', 'فلو', 0.7038, '00EF8B', 1, 0.048, 6_100],
  [61, 'DAI', 'Dai', 'دای', 1.0002, 'F5AC37', 2, 0.0006, 64_000],
  [62, 'BLUR', 'Blur', 'بلر', 0.2689, 'FF8700', 1, 0.06, 900],
  [63, 'MASK', 'Mask_Network', 'ماسک نتورک', 2.94, '1C68F3', 2, 0.055, 1_150],
  [GOLD, 'KESTRO', 'Kestro', 'کسترو', 0.1316, 'D9A441', 0, 0.009, 1_900_000],
  [SILVER, 'SLV', 'Silver', 'نقره', 1.624, '9AA5B1', 0, 0.014, 310_000],
  [TESSALY, 'TSL', 'Tessaly', 'تسالی', 0.0128, '5B6CFF', 0, 0.0012, 540_000],
  [QUORREL, 'QRL', 'Quorrel', 'کورل', 0.0931, '12B3A8', 0, 0.011, 160_000],
];

/** `MORE_COINS` is a number of generated coins to add, for benchmarks with long market lists. */
const moreCoins = Array.from(
  { length: Number(process.env.MORE_COINS) || 0 },
  (_, index): CoinRow => {
    const id = 2000 + index;
    return [
      id,
      `N${id}`,
      `Number_${id}`,
      `شمارهٔ ${id}`,
      1 + (index % 90) / 7,
      '7A8B99',
      2,
      0.04,
      500,
    ];
  },
);

export const COINS: CoinRow[] = [...KNOWN_COINS, ...moreCoins];
