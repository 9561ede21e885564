/*
 * Lists the pages of the root stack, each with its component, header, options and bar colors.
 * `MainNavigation` turns the records into screens, and `modalPages` finds out from the same list
 * which pages are modal. The stack is given no initial route, so it starts with the first record,
 * SPLASH. Apart from SPLASH and MAIN_TAB each page is wrapped in `lazyScreen`, so its code is
 * imported when it is opened. The loaders and headers that are used more than once stand before
 * the list, because the list reads them while this module is evaluated.
 */
import type {
  NativeStackHeaderProps,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';
import type { RootRoute } from '#/constants/routes';
import { generateEnableGAHeader } from '#/layouts/EnableGAAppbar';
import { generateModalHeader } from '#/layouts/ModalAppbar';
import { osName } from '#/platform/appInfo';
import type { ColorToken } from '#/theme/tokens';
import { SplashScreen } from '../start/SplashScreen';
import { lazyHeader, lazyScreen } from './lazyScreen';
import { TabStack } from './TabStack';

/**
 * Only the name and the component are required. A page without the rest gets the defaults of
 * `MainNavigation`: the header from `generateHeader`, portrait orientation and the background
 * color of the theme.
 */
export type RouteRecord = {
  /**
   * Has to be unique, since React Navigation rejects two screens with the same name in a
   * navigator. Some names are also used as plain strings elsewhere: `openApp` holds back links
   * while SPLASH, LOCK or UPDATE is open, and `MainNavigation` waits for the transition of
   * MAIN_TAB. Such places have to change together with the name.
   */
  name: RootRoute;
  // biome-ignore lint/suspicious/noExplicitAny: each screen has the props of its own route
  component: ComponentType<any>;
  /**
   * Builds the header instead of `generateHeader`. `MainNavigation` puts it into an error boundary
   * and lets it override a `header` in `options`, so it belongs here and not there. It has no
   * effect together with `headerShown: false`.
   */
  header?: (props: NativeStackHeaderProps) => ReactNode;
  /**
   * Laid over the defaults one option at a time: CHART replaces the portrait orientation with
   * landscape, but keeps the background color. Any `presentation` also makes the page count as
   * modal in `hasModal`, even the transparent one of MARKET_SELECT.
   */
  options?: NativeStackNavigationOptions;
  /**
   * A token of the theme, not a color value. It isn't an option of the stack: `MainNavigation`
   * passes neither this nor `statusBar` to the navigator.
   */
  navigationBar?: ColorToken;
  /**
   * Independent of `navigationBar`: LOGIN_SIGNUP sets only this one, MARKET only the other, and
   * WITHDRAW sets both to different tokens.
   */
  statusBar?: ColorToken;
  /**
   * React Navigation merges these with the params of the call that opens the page, and the latter
   * win. BOTS opened without params gets the tab `spot-grid`, and opened with another `tab` it
   * gets that one. The type is loose, so the compiler doesn't compare the values with the params
   * that the page expects.
   */
  initialParams?: Record<string, unknown>;
};

/**
 * On iOS `modal` is a sheet that can be swiped away, whereas `fullScreenModal` couldn't be closed
 * with a gesture there. ORDERS_ID, TUTORIAL and TRADE_ISOLATED_MARGIN_POSITION use it. `hasModal`
 * treats both values alike, because it only asks whether there is a `presentation`.
 */
const FULL_SCREEN_MODAL = osName === 'ios' ? 'modal' : 'fullScreenModal';

/**
 * Initial params of ORDERS_SPOT, ORDERS_SPOT_FILTER and TRANSACTIONS_MARGIN_FILTER, so a change
 * here reaches all three. The merge with the params of a call is shallow: `orderStatus: ['OPEN']`
 * replaces the whole list of six, while `orderSide` stays `ALL`. The pages may receive this very
 * array, so it must not be changed in place.
 */
const ORDER_FILTER = {
  orderSide: 'ALL',
  tab: 'openOrders',
  orderStatus: ['CANCELED', 'EXECUTED', 'FAILED', 'OPEN', 'PARTIALLY_EXECUTED', 'PENDING'],
};

/**
 * The loaders are functions, because a bare `import()` would start to load the code as soon as
 * this module is evaluated. CONVERT passes this one to both `lazyScreen` and `lazyHeader`. They
 * don't load the code twice, since repeated imports give the same module. The export names in
 * those calls are checked by the compiler against what the loader returns.
 */
const convert = () => import('#/screens/Convert');
/**
 * The headers of the sign-in and password pages have a module apart from the screens, so they can
 * appear before the code of the page has arrived.
 */
const appbars = () => import('#/screens/LoginSignup/appbars');
/**
 * Shared by the three sign-in pages, GA_DEACTIVATION and FORGET_PASSWORD. GA_DEACTIVATION_INFO and
 * GA_DEACTIVATION_VIDEO have the default header instead. Until the module is loaded, `lazyHeader`
 * shows an empty view of the same height as an app bar, so that the page below doesn't jump.
 */
const loginHeader = lazyHeader(appbars, 'generateLoginHeader');
/**
 * For both steps, CHANGE_PASSWORD and CHANGE_PASSWORD_CONFIRM. It comes from the same module as
 * the sign-in header, although the two screens are loaded by `changePassword`.
 */
const changePasswordHeader = lazyHeader(appbars, 'generateChangePasswordHeader');

/**
 * All four ENABLE_GA pages are in this module, so going from one step to the next loads no more
 * code. Their header is imported statically at the top and doesn't have to wait for it.
 */
const enableGA = () => import('#/screens/EnableGA/EnableGAScreens');
/**
 * Five pages come from here: COMMISSIONS, STAKING, SMALL_FUNDS, PORTFOLIO and API_MANAGEMENT.
 * Opening one of them loads the code of all.
 */
const webAppPages = () => import('#/screens/WebPages/webAppScreens');
/**
 * Used by SUPPORT and CLUB, which both keep the default header.
 */
const outsidePages = () => import('#/screens/WebPages/outsideScreens');
/**
 * Has the screen and the header of NOTIFICATIONS. NOTIFICATIONS_SETTING is loaded from a module of
 * its own.
 */
const notifications = () => import('#/screens/Notifications/NotificationsScreen');
/**
 * Used by REFERRAL and by REFERRAL_BONUSES.
 */
const referral = () => import('#/screens/Referral');
/**
 * Holds SETTINGS and five pages with single settings: LANGUAGES, DEFAULT_TAB, DEFAULT_CHART,
 * ORDER_CONFIRMATION and ORDER_CANCELLATION. Once the settings are open, these need no further
 * import.
 */
const settings = () => import('#/screens/Settings');
/**
 * Contains only the screens of the two steps. Their header is `changePasswordHeader`.
 */
const changePassword = () => import('#/screens/ChangePassword/ChangePasswordScreen');

/**
 * Gives CREATE_ADDRESS both its screen and its header, so the empty header and the placeholder of
 * the page wait for the same import.
 */
const createAddress = () => import('#/screens/CreateAddress/CreateAddressScreen');
/**
 * DEPOSIT, WITHDRAW and TUTORIAL each take a stack component and a header from one module. To the
 * root stack each of them is a single page with a single header, whatever is shown inside.
 */
const deposit = () => import('#/screens/Deposit/DepositStack');
const withdraw = () => import('#/screens/Withdraw/WithdrawStack');
/**
 * TUTORIAL is the only one of these three with a `presentation`, so only there do the header and
 * the pages opened from it count as being on a modal.
 */
const tutorial = () => import('#/screens/Tutorial/TutorialStack');
/**
 * For MARKET, the page with a header from `generateMarketHeader`. MARKET_SEARCH and MARKET_SELECT
 * have separate modules and hide the header of the stack.
 */
const marketPage = () => import('#/screens/Market/MarketScreen');

/**
 * Shared by BOT and BOT_WEB_VIEW. Its module is separate from both screens, so neither page has to
 * load the code of the other for the sake of the header. BOT_DETAILS uses the default one.
 */
const botHeader = lazyHeader(
  () => import('#/screens/Bot/BotStackAppbar'),
  'generateBotStackHeader',
);

/**
 * For WALLET_MARGIN_ID, whose header is exported next to the screen.
 */
const walletMarginId = () => import('#/screens/Wallet/MarginId/WalletMarginIdScreen');
/**
 * The counterpart for WALLET_SPOT_ID. The modules are separate, so opening one of the two wallets
 * doesn't load the page of the other.
 */
const walletSpotId = () => import('#/screens/Wallet/SpotId/WalletSpotIdScreen');

/** A screen's title is the text `title.<name>` in `common`, with the name in lower case. */
export const ROUTES: RouteRecord[] = [
  { name: 'SPLASH', component: SplashScreen, options: { headerShown: false } },
  {
    name: 'LOCK',
    component: lazyScreen(() => import('#/screens/Lock/LockScreen'), 'LockScreen'),
    options: {
      headerShown: false,
      animation: 'slide_from_bottom',
      animationTypeForReplace: 'push',
    },
    navigationBar: 'surface',
  },
  {
    name: 'MAIN_TAB',
    component: TabStack,
    options: { headerShown: false, animation: 'slide_from_bottom' },
    navigationBar: 'surface',
  },
  {
    name: 'MARKET',
    component: lazyScreen(marketPage, 'MarketScreen'),
    header: lazyHeader(marketPage, 'generateMarketHeader'),
    navigationBar: 'surface',
  },
  {
    name: 'CHART',
    component: lazyScreen(() => import('#/screens/Chart/ChartScreen'), 'ChartScreen'),
    options: {
      headerShown: false,
      orientation: 'landscape',
      ...(osName === 'android' && { statusBarHidden: true, navigationBarHidden: true }),
    },
  },
  {
    name: 'SUPPORT',
    component: lazyScreen(outsidePages, 'SupportScreen'),
    options: { animation: 'fade_from_bottom' },
  },
  {
    name: 'SETTINGS',
    component: lazyScreen(settings, 'SettingsScreen'),
  },
  {
    name: 'LOGIN_SIGNUP',
    component: lazyScreen(
      () => import('#/screens/LoginSignup/LoginSignupScreen'),
      'LoginSignupScreen',
    ),
    header: loginHeader,
    statusBar: 'background',
  },
  {
    name: 'LOGIN_SIGNUP_OTP',
    component: lazyScreen(
      () => import('#/screens/LoginSignupOTP/LoginSignupOTPScreen'),
      'LoginSignupOTPScreen',
    ),
    header: loginHeader,
    options: { animation: 'slide_from_left' },
    statusBar: 'background',
  },
  {
    name: 'LOGIN_SIGNUP_GA',
    component: lazyScreen(
      () => import('#/screens/LoginSignupGA/LoginSignupGAScreen'),
      'LoginSignupGAScreen',
    ),
    header: loginHeader,
    options: { animation: 'slide_from_left' },
    statusBar: 'background',
  },
  {
    name: 'GA_DEACTIVATION',
    component: lazyScreen(
      () => import('#/screens/GADeactivation/GADeactivationScreen'),
      'GADeactivationScreen',
    ),
    header: loginHeader,
    options: { animation: 'slide_from_left' },
    statusBar: 'surface',
  },
  {
    name: 'GA_DEACTIVATION_INFO',
    component: lazyScreen(
      () => import('#/screens/GADeactivation/GADeactivationInfoScreen'),
      'GADeactivationInfoScreen',
    ),
    options: { animation: 'slide_from_left' },
    statusBar: 'surface',
  },
  {
    name: 'GA_DEACTIVATION_VIDEO',
    component: lazyScreen(
      () => import('#/screens/GADeactivation/GADeactivationVideoScreen'),
      'GADeactivationVideoScreen',
    ),
    options: { animation: 'slide_from_left' },
    statusBar: 'background',
  },
  {
    name: 'FORGET_PASSWORD',
    component: lazyScreen(
      () => import('#/screens/ForgetPassword/ForgetPasswordScreen'),
      'ForgetPasswordScreen',
    ),
    header: loginHeader,
    options: { animation: 'fade' },
    statusBar: 'background',
  },
  {
    name: 'WALLET_SPOT_ID',
    component: lazyScreen(walletSpotId, 'WalletSpotIdScreen'),
    header: lazyHeader(walletSpotId, 'generateWalletSpotIdHeader'),
    options: { animation: 'fade_from_bottom' },
    navigationBar: 'surface',
  },
  {
    name: 'WALLET_MARGIN_ID',
    component: lazyScreen(walletMarginId, 'WalletMarginIdScreen'),
    header: lazyHeader(walletMarginId, 'generateWalletMarginIdHeader'),
    options: { animation: 'fade_from_bottom' },
    navigationBar: 'surface',
  },
  {
    name: 'WITHDRAW',
    component: lazyScreen(withdraw, 'WithdrawStack'),
    header: lazyHeader(withdraw, 'generateWithdrawStackHeader'),
    options: { animation: 'slide_from_left' },
    navigationBar: 'surface',
    statusBar: 'background',
  },
  {
    name: 'DEPOSIT',
    component: lazyScreen(deposit, 'DepositStack'),
    header: lazyHeader(deposit, 'generateDepositStackHeader'),
    options: { animation: 'slide_from_left' },
    navigationBar: 'surface',
    statusBar: 'background',
  },
  {
    name: 'ORDERS_SPOT',
    component: lazyScreen(
      () => import('#/screens/OrdersSpot/OrdersSpotScreen'),
      'OrdersSpotScreen',
    ),
    navigationBar: 'surface',
    initialParams: ORDER_FILTER,
  },
  {
    name: 'TRADE_ISOLATED_MARGIN_POSITION',
    component: lazyScreen(
      () => import('#/screens/IsolatedMargin/Details/TradeIsolatedMarginPositionScreen'),
      'TradeIsolatedMarginPositionScreen',
    ),
    header: generateModalHeader,
    options: { animation: 'fade_from_bottom', presentation: FULL_SCREEN_MODAL },
    navigationBar: 'surface',
  },
  {
    name: 'COMMISSIONS',
    component: lazyScreen(webAppPages, 'CommissionsScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'AUTHENTICATION',
    component: lazyScreen(
      () => import('#/screens/Authentication/levels/AuthenticationScreen'),
      'AuthenticationScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'AUTHENTICATION_BASE',
    component: lazyScreen(
      () => import('#/screens/Authentication/base/AuthenticationBaseScreen'),
      'AuthenticationBaseScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'AUTHENTICATION_PRO',
    component: lazyScreen(
      () => import('#/screens/Authentication/pro/AuthenticationProScreen'),
      'AuthenticationProScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'AUTHENTICATION_LEGAL',
    component: lazyScreen(
      () => import('#/screens/Authentication/AuthenticationLegalScreen'),
      'AuthenticationLegalScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'CONVERT',
    component: lazyScreen(convert, 'ConvertScreen'),
    header: lazyHeader(convert, 'generateConvertHeader'),
    navigationBar: 'surface',
  },
  {
    name: 'STAKING',
    component: lazyScreen(webAppPages, 'StakingScreen'),
  },
  {
    name: 'SMALL_FUNDS',
    component: lazyScreen(webAppPages, 'SmallFundsScreen'),
  },
  {
    name: 'MARKET_SEARCH',
    component: lazyScreen(
      () => import('#/screens/MarketSearch/MarketSearchScreen'),
      'MarketSearchScreen',
    ),
    options: { headerShown: false, animation: 'none' },
    navigationBar: 'surface',
  },
  {
    name: 'MARKET_SELECT',
    component: lazyScreen(
      () => import('#/screens/MarketSelect/MarketSelectScreen'),
      'MarketSelectScreen',
    ),
    options: { headerShown: false, animation: 'fade', presentation: 'transparentModal' },
  },
  {
    name: 'ORDERS_SPOT_FILTER',
    component: lazyScreen(
      () => import('#/screens/OrdersSpotFilter/OrdersSpotFilterScreen'),
      'OrdersSpotFilterScreen',
    ),
    options: { animation: 'slide_from_left' },
    initialParams: ORDER_FILTER,
  },
  {
    name: 'ORDERS_ID',
    component: lazyScreen(() => import('#/screens/OrdersId/OrdersIdScreen'), 'OrdersIdScreen'),
    options: { animation: 'fade_from_bottom', presentation: FULL_SCREEN_MODAL },
    navigationBar: 'surface',
    initialParams: { order: undefined },
  },
  {
    name: 'CREDIT_CARDS',
    component: lazyScreen(
      () => import('#/screens/CreditCards/CreditCardsScreen'),
      'CreditCardsScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'TRANSACTIONS_MARGIN',
    component: lazyScreen(
      () => import('#/screens/TransactionsMargin/TransactionsMarginScreen'),
      'TransactionsMarginScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'TRANSACTIONS_MARGIN_FILTER',
    component: lazyScreen(
      () => import('#/screens/TransactionsMarginFilter/TransactionsMarginFilterScreen'),
      'TransactionsMarginFilterScreen',
    ),
    options: { animation: 'slide_from_left' },
    initialParams: ORDER_FILTER,
  },
  {
    name: 'TRANSACTIONS_SPOT',
    component: lazyScreen(
      () => import('#/screens/TransactionsSpot/TransactionsSpotScreen'),
      'TransactionsSpotScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'TRANSACTIONS_SPOT_FILTER',
    component: lazyScreen(
      () => import('#/screens/TransactionsSpotFilter/TransactionsSpotFilterScreen'),
      'TransactionsSpotFilterScreen',
    ),
    options: { animation: 'slide_from_left' },
  },
  {
    name: 'TRANSACTIONS_SPOT_ID',
    component: lazyScreen(
      () => import('#/screens/TransactionsSpotId/TransactionsSpotIdScreen'),
      'TransactionsSpotIdScreen',
    ),
    options: { animation: 'slide_from_bottom' },
  },
  {
    name: 'PORTFOLIO',
    component: lazyScreen(webAppPages, 'PortfolioScreen'),
    navigationBar: 'surface',
    initialParams: { account: 'overview', tab: 'pnl' },
  },
  {
    name: 'SECURITY',
    component: lazyScreen(() => import('#/screens/Security/SecurityScreen'), 'SecurityScreen'),
  },
  {
    name: 'NOTIFICATIONS',
    component: lazyScreen(notifications, 'NotificationsScreen'),
    header: lazyHeader(notifications, 'generateNotificationHeader'),
    navigationBar: 'surface',
  },
  {
    name: 'NOTIFICATIONS_SETTING',
    component: lazyScreen(
      () => import('#/screens/Notifications/NotificationsSettingScreen'),
      'NotificationsSettingScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'BOTS',
    component: lazyScreen(() => import('#/screens/Bots/BotsScreen'), 'BotsScreen'),
    options: { animation: 'slide_from_left' },
    navigationBar: 'surface',
    initialParams: { tab: 'spot-grid' },
  },
  {
    name: 'BOT',
    component: lazyScreen(() => import('#/screens/Bot/BotStack'), 'BotStack'),
    header: botHeader,
    options: { animation: 'slide_from_left' },
    navigationBar: 'surface',
    statusBar: 'surface',
  },
  {
    name: 'BOT_WEB_VIEW',
    component: lazyScreen(() => import('#/screens/Bot/BotWebViewScreen'), 'BotWebViewScreen'),
    header: botHeader,
    options: { animation: 'slide_from_left' },
    navigationBar: 'surface',
    statusBar: 'surface',
  },
  {
    name: 'BOT_DETAILS',
    component: lazyScreen(
      () => import('#/screens/BotDetails/BotDetailsScreen'),
      'BotDetailsScreen',
    ),
    options: { animation: 'slide_from_left' },
    navigationBar: 'surface',
    initialParams: { type: 'spot-grid', id: '' },
  },
  {
    name: 'ACTIONS',
    component: lazyScreen(() => import('#/screens/Actions/ActionsScreen'), 'ActionsScreen'),
    options: { animation: 'slide_from_left' },
    navigationBar: 'surface',
  },
  {
    name: 'REFERRAL',
    component: lazyScreen(referral, 'ReferralScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'CLUB',
    component: lazyScreen(outsidePages, 'ClubScreen'),
  },
  {
    name: 'CHANGE_PASSWORD',
    component: lazyScreen(changePassword, 'ChangePasswordScreen'),
    header: changePasswordHeader,
    options: { animation: 'slide_from_bottom' },
    navigationBar: 'surface',
  },
  {
    name: 'CHANGE_PASSWORD_CONFIRM',
    component: lazyScreen(changePassword, 'ChangePasswordConfirmScreen'),
    header: changePasswordHeader,
    options: { animation: 'slide_from_bottom' },
    navigationBar: 'surface',
  },
  {
    name: 'PIN_CODE',
    component: lazyScreen(() => import('#/screens/PinCode/PinCodeScreen'), 'PinCodeScreen'),
    header: lazyHeader(() => import('#/screens/PinCode/PinCodeAppbar'), 'generatePinCodeHeader'),
    options: { animation: 'slide_from_bottom' },
    navigationBar: 'surface',
  },
  {
    name: 'ADDRESS_MANAGEMENT',
    component: lazyScreen(
      () => import('#/screens/AddressManagement/AddressManagementScreen'),
      'AddressManagementScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'CREATE_ADDRESS',
    component: lazyScreen(createAddress, 'CreateAddressScreen'),
    header: lazyHeader(createAddress, 'generateCreateAddressHeader'),
    navigationBar: 'surface',
  },
  {
    name: 'LOGIN_HISTORY',
    component: lazyScreen(
      () => import('#/screens/LoginHistory/LoginHistoryScreen'),
      'LoginHistoryScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'DEVICES',
    component: lazyScreen(() => import('#/screens/Devices/DevicesScreen'), 'DevicesScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'LANGUAGES',
    component: lazyScreen(settings, 'LanguagesScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'DEFAULT_TAB',
    component: lazyScreen(settings, 'DefaultTabScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'DEFAULT_CHART',
    component: lazyScreen(settings, 'DefaultChartScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'ORDER_CONFIRMATION',
    component: lazyScreen(settings, 'OrderConfirmationScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'ORDER_CANCELLATION',
    component: lazyScreen(settings, 'OrderCancellationScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'REFERRAL_BONUSES',
    component: lazyScreen(referral, 'ReferralBonusesScreen'),
    navigationBar: 'surface',
  },
  {
    name: 'ENABLE_GA_FIRST',
    component: lazyScreen(enableGA, 'EnableGAFirstScreen'),
    header: generateEnableGAHeader,
    navigationBar: 'surface',
    statusBar: 'background',
  },
  {
    name: 'ENABLE_GA_SECOND',
    component: lazyScreen(enableGA, 'EnableGASecondScreen'),
    header: generateEnableGAHeader,
    navigationBar: 'surface',
    statusBar: 'background',
  },
  {
    name: 'ENABLE_GA_THIRD',
    component: lazyScreen(enableGA, 'EnableGAThirdScreen'),
    header: generateEnableGAHeader,
    navigationBar: 'surface',
    statusBar: 'background',
  },
  {
    name: 'ENABLE_GA_FORTH',
    component: lazyScreen(enableGA, 'EnableGAForthScreen'),
    header: generateEnableGAHeader,
    navigationBar: 'surface',
    statusBar: 'background',
  },
  {
    name: 'ACCOUNT_MANAGEMENT',
    component: lazyScreen(
      () => import('#/screens/AccountManagement/AccountManagementScreen'),
      'AccountManagementScreen',
    ),
    navigationBar: 'surface',
  },
  {
    name: 'TUTORIAL',
    component: lazyScreen(tutorial, 'TutorialStack'),
    header: lazyHeader(tutorial, 'generateTutorialStackHeader'),
    options: { animation: 'slide_from_bottom', presentation: FULL_SCREEN_MODAL },
    navigationBar: 'surface',
    statusBar: 'surface',
  },
  {
    name: 'NETWORK_LOGS',
    component: lazyScreen(
      () => import('#/screens/NetworkLogs/NetworkLogsScreen'),
      'NetworkLogsScreen',
    ),
    header: lazyHeader(
      () => import('#/screens/NetworkLogs/NetworkLogsAppbar'),
      'generateNetworkLogsHeader',
    ),
  },
  {
    name: 'UPDATE',
    component: lazyScreen(() => import('#/screens/Update/UpdateScreen'), 'UpdateScreen'),
    options: { headerShown: false },
    navigationBar: 'surface',
  },
  {
    name: 'API_MANAGEMENT',
    component: lazyScreen(webAppPages, 'APIManagementScreen'),
    navigationBar: 'surface',
  },
];
