/*
 * Holds the preferences as one Redux slice, with its actions and selectors. Many reducers come
 * from small factories that take a field name; the others are written out. The initial state is
 * assembled from two groups of defaults, which are spread over the state again when the user signs
 * out or the settings are reset, so the group of a field decides what clears it. Reducers run
 * under Immer and may therefore assign to the state or return a new object. The selectors expect
 * the slice under the key `Prefs`.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  DEFAULT_BIOMETRIC,
  DEFAULT_CHART_POSITION,
  DEFAULT_ENABLE_HAPTIC_FEEDBACK,
  DEFAULT_LANG,
  DEFAULT_ORDERBOOK_VIEW,
  DEFAULT_PIN_CODE,
  DEFAULT_PRIVACY_MODE,
  DEFAULT_SUBMIT_ORDER_POSITION,
  DEFAULT_THEME,
  DEFAULT_USE_EN_NUM,
  DEFAULT_WALLET_HIDE_SMALL_FUNDS,
  DEFAULT_WALLET_QUOTE_FUND,
  DEFAULT_WALLET_SHOW_DEBTS,
} from '#/constants/env';
import { type AppLang, REDUCERS_NAMES } from '#/constants/keys';
import { AppLangStorage } from './appLangStorage';

export type AppThemeName = 'LIGHT' | 'DARK';
export type ChartPosition = 'up' | 'down' | 'none';
export type OrderbookView = 'all' | 'buy' | 'sell';
export type SubmitOrderPosition = 'start' | 'same' | 'end';
export type WalletQuoteFund = 'rial' | 'tether';
export type DefaultTab = 'HOME' | 'MARKETS' | 'WALLET';
export type DefaultChart = 'trendora' | 'tradingview';
/**
 * `Record` below requires a flag for each of these types, so a new member has to be added to
 * `ALWAYS_ASK` as well.
 */
export type ConfirmedOrderType = 'LIMIT' | 'MARKET' | 'OCO' | 'STOP_LIMIT' | 'ISOLATED_MARGIN';
export type OrderTypeFlags = Record<ConfirmedOrderType, boolean>;

/**
 * `restoreState` lays the stored fields over the initial ones. Renaming a field therefore loses
 * its stored value, and a changed value type still meets values stored in the former one.
 */
export interface PrefsState {
  appLang: AppLang;
  appTheme: AppThemeName;
  /** Latin digits, also in Persian. */
  useEnNumber: boolean;
  /** Amounts are hidden. */
  privacyMode: boolean;
  chartPosition: ChartPosition;
  orderbookView: OrderbookView;
  submitOrderPosition: SubmitOrderPosition;
  walletQuoteFund: WalletQuoteFund;
  /**
   * Whether a PIN is set, not the PIN itself. The persistence code flips it when another browser
   * tab has changed it.
   */
  pinCode: boolean;
  biometric: boolean;
  walletHideSmallFunds: boolean;
  walletShowDebts: boolean;
  hapticFeedback: boolean;
  /** User name of the signed-in account. */
  currentUser: string | null;
  defaultTab: DefaultTab;
  defaultChart: DefaultChart;
  /** Ask before cancelling an order of the type. */
  orderCancellation: OrderTypeFlags;
  /** Ask before placing an order of the type. */
  orderConfirmation: OrderTypeFlags;
  /**
   * Ids of market pairs. For a signed-in user the exchange's list replaces them, with the presses
   * that are still to be sent applied on top.
   */
  favMarkets: number[];
}

/**
 * Both order fields start with this same object. Immer copies on write, so switching off LIMIT in
 * one field leaves the other unchanged.
 */
const ALWAYS_ASK: OrderTypeFlags = {
  LIMIT: true,
  MARKET: true,
  OCO: true,
  STOP_LIMIT: true,
  ISOLATED_MARGIN: true,
};

/** Preferences of the user, not of the device: signing out resets them. */
const USER_PREFS = {
  privacyMode: DEFAULT_PRIVACY_MODE,
  currentUser: null,
  favMarkets: [],
  walletHideSmallFunds: DEFAULT_WALLET_HIDE_SMALL_FUNDS,
  walletShowDebts: DEFAULT_WALLET_SHOW_DEBTS,
};

/** The preferences that the settings page can reset. */
const SETTINGS = {
  appTheme: DEFAULT_THEME,
  useEnNumber: DEFAULT_USE_EN_NUM,
  hapticFeedback: DEFAULT_ENABLE_HAPTIC_FEEDBACK,
  defaultTab: 'HOME',
  defaultChart: 'trendora',
  orderCancellation: ALWAYS_ASK,
  orderConfirmation: ALWAYS_ASK,
} as const;

/**
 * The fields listed here one by one belong to neither group, so signing out and resetting the
 * settings both keep them.
 */
const initialState: PrefsState = {
  ...USER_PREFS,
  ...SETTINGS,
  pinCode: DEFAULT_PIN_CODE,
  biometric: DEFAULT_BIOMETRIC,
  appLang: DEFAULT_LANG,
  chartPosition: DEFAULT_CHART_POSITION,
  orderbookView: DEFAULT_ORDERBOOK_VIEW,
  submitOrderPosition: DEFAULT_SUBMIT_ORDER_POSITION,
  walletQuoteFund: DEFAULT_WALLET_QUOTE_FUND,
};

/**
 * Names of the boolean fields: each field is mapped to its own name or to `never`, and the final
 * lookup joins the results. `privacyMode` stays, while `favMarkets` becomes `never` and drops out
 * of the union.
 */
type Flag = {
  [K in keyof PrefsState]: PrefsState[K] extends boolean ? K : never;
}[keyof PrefsState];

/**
 * The payload type follows from the field: `setter('orderbookView')` accepts 'all', 'buy' or
 * 'sell' only. The value is replaced as a whole, also if it is a list.
 */
const setter =
  <K extends keyof PrefsState>(field: K) =>
  (state: PrefsState, { payload }: PayloadAction<PrefsState[K]>) => {
    state[field] = payload;
  };

/**
 * Takes no payload, so two dispatches cancel each other out. Code that needs a certain value has
 * to compare first, as the persistence code does before `togglePinCode`.
 */
const toggler = (field: Flag) => (state: PrefsState) => {
  state[field] = !state[field];
};

/**
 * Flips the flag of a single order type and leaves those of the other types as they are.
 */
const orderTypeToggler =
  (field: 'orderConfirmation' | 'orderCancellation') =>
  (state: PrefsState, { payload: type }: PayloadAction<ConfirmedOrderType>) => {
    state[field][type] = !state[field][type];
  };

/**
 * Returns a new array without any occurrence of the id; an unknown id gives an equal copy.
 */
const without = (ids: number[], id: number) => ids.filter((other) => other !== id);

const slice = createSlice({
  name: REDUCERS_NAMES.PREFS_REDUCER_NAME,
  initialState,
  reducers: {
    changeAppTheme: setter('appTheme'),
    toggleAppTheme(state) {
      state.appTheme = state.appTheme === 'DARK' ? 'LIGHT' : 'DARK';
    },
    changeAppLang: {
      reducer: setter('appLang'),
      // i18next reads the language from this record when the app starts.
      prepare(lang: AppLang) {
        // The write happens here because reducers must stay free of side effects. It runs as soon
        // as the action is created, even before the dispatch.
        AppLangStorage.write(lang);
        return { payload: lang };
      },
    },
    toggleUseEnNumber: toggler('useEnNumber'),
    toggleWalletHideSmallFunds: toggler('walletHideSmallFunds'),
    toggleWalletShowDebts: toggler('walletShowDebts'),
    togglePrivacyMode: toggler('privacyMode'),
    changeChartPosition: setter('chartPosition'),
    changeSubmitOrderPosition: setter('submitOrderPosition'),
    changeOrderbookView: setter('orderbookView'),
    changeWalletQuoteFund: setter('walletQuoteFund'),
    togglePinCode: toggler('pinCode'),
    toggleBiometric: toggler('biometric'),
    /** Keeps the launch lock: it also protects the other accounts on the device. */
    setInitial: (state) => ({ ...state, ...USER_PREFS }),
    // Returning a new object is allowed because the Immer draft itself isn't modified; doing both
    // in one reducer would throw.
    resetSettings: (state) => ({ ...state, ...SETTINGS }),
    setCurrentUser: setter('currentUser'),
    setDefaultTab: setter('defaultTab'),
    setDefaultChart: setter('defaultChart'),
    toggleOrderConfirmation: orderTypeToggler('orderConfirmation'),
    toggleOrderCancelation: orderTypeToggler('orderCancellation'),
    setUserFavMarkets: setter('favMarkets'),
    setFavMarkets: setter('favMarkets'),
    // The id must not be in the list yet, since `push` doesn't check for duplicates.
    addFavMarket(state, { payload: pairId }: PayloadAction<number>) {
      state.favMarkets.push(pairId);
    },
    removeFavMarket(state, { payload: pairId }: PayloadAction<number>) {
      state.favMarkets = without(state.favMarkets, pairId);
    },
    // The direction depends on the current list: 7 turns [3, 7] into [3], and the next call gives
    // [3, 7] again. `toggleFavoriteMarketAction` reads the list after the dispatch to learn which
    // it was.
    toggleFavMarket(state, { payload: pairId }: PayloadAction<number>) {
      if (state.favMarkets.includes(pairId)) state.favMarkets = without(state.favMarkets, pairId);
      else state.favMarkets.push(pairId);
    },
    toggleHapticFeedback: toggler('hapticFeedback'),
  },
});

export const PrefsSlice = slice.actions;
export const prefsReducer = slice.reducer;

/**
 * Names only the part that the selectors read, so they accept any state with this slice and need
 * no import of the root type.
 */
type Root = { Prefs: PrefsState };

export const PrefsSelectors = {
  appLangSelector: (state: Root) => state.Prefs.appLang,
  appThemeSelector: (state: Root) => state.Prefs.appTheme,
  useEnNumberSelector: (state: Root) => state.Prefs.useEnNumber,
  privacyModeSelector: (state: Root) => state.Prefs.privacyMode,
  walletHideSmallFundsSelector: (state: Root) => state.Prefs.walletHideSmallFunds,
  walletShowDebtsSelector: (state: Root) => state.Prefs.walletShowDebts,
  chartPositionSelector: (state: Root) => state.Prefs.chartPosition,
  orderbookViewSelector: (state: Root) => state.Prefs.orderbookView,
  submitOrderPositionSelector: (state: Root) => state.Prefs.submitOrderPosition,
  walletQuoteFundSelector: (state: Root) => state.Prefs.walletQuoteFund,
  pinCodeSelector: (state: Root) => state.Prefs.pinCode,
  biometricSelector: (state: Root) => state.Prefs.biometric,
  currentUserSelector: (state: Root) => state.Prefs.currentUser,
  // The stored default tab, not the one that is open.
  currentTabSelector: (state: Root) => state.Prefs.defaultTab,
  currentChartSelector: (state: Root) => state.Prefs.defaultChart,
  orderConfirmationSelector: (state: Root) => state.Prefs.orderConfirmation,
  // Takes the state first and the order type second, so one selected function can answer for
  // several types.
  orderTypeConfirmationSelector: (state: Root) => (type: ConfirmedOrderType) =>
    state.Prefs.orderConfirmation[type],
  orderCancelationSelector: (state: Root) => state.Prefs.orderCancellation,
  orderTypeCancelationSelector: (state: Root) => (type: ConfirmedOrderType) =>
    state.Prefs.orderCancellation[type],
  favMarketsSelector: (state: Root) => state.Prefs.favMarkets,
  isFavMarketSelector: (state: Root) => (pairId: number) => state.Prefs.favMarkets.includes(pairId),
  hapticFeedbackSelector: (state: Root) => state.Prefs.hapticFeedback,
};
