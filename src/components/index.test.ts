/*
 * Guards the export names of the components index. The names are kept as plain text, split at
 * white space and looked up in the imported module, so a renamed or dropped export fails here
 * before a screen breaks.
 */
import * as components from '.';

/** What screens reach through the door, by the names they use. */
const NAMES = `
  ActivateInput AnimatedText AppBanner AppbarAction AppbarActions ApproximateIcon ArrowButton
  ArrowIcon AuthAccesses AuthAction AuthBanner AuthSelfieExplanation AuthVideoRules
  BackToTopButton Breadcrumbs CancelAllOrders CancelOrder CaptchaModal CarouselPagination
  ChangeAccountModal ChangeOrderSide ChartWebview CircularProgress CodePushUpdateBottomSheet
  CoinAvatar CoinIcon CopyCode CopyIconButton CopyableValue CountdownTimer CurrencyInputSelector
  CurrencySelect CurrencySliderTextInput DashLine DetailArrowButton Disclaimer FailIcon FavIcon
  GAInput GuideAccordion HelpModal IconModal ImageSample ImageSelect InfoBottomSheet
  InfoModalText InfoSheet KeyValue LeverageBadge LoginChecker Logo MarketChart MarketList
  MarketListItem MarketSelect MarketSelectNavigator MarketTabList MarketsBox MarketsSortRow
  MarketsTypeRow ModalOTPInput ModalTextInput NativeWebviewCard NextIcon NumPad NumberedGuide
  OTPTextInput OrderCard OrderStatus OrderbookList OrderbookLoading OrderbookRow OrdersWeight
  PaginatedList PairAvatar PairTrendingChanges PasswordTextInput PasswordValidationHint
  PrivateText ProductTerms ProfitValue RecentCurrencies RecentMarkets RefreshIconButton
  RiskRatio ScreenFocus SortButton StepperView SuccessIcon TextInputAction TextInputWithPaste
  TitleLine TradeDetails TransactionButtons TransferCard TransferModal TrendingChanges
  TutorialButton TwoFaConfirmation UserIcon ValueSymbolText VerticalListText WalletOverview
  WalletOverviewLoading WebviewCard YesterdayPNL ZoneList
`
  .trim()
  .split(/\s+/);

test('every shared component stands behind the door under its name', () => {
  // Protects the list itself: a name deleted by accident would otherwise go unnoticed. Adding a
  // name means raising this number. The trim matters too, since the leading line break would add
  // an empty entry and give 108.
  expect(NAMES).toHaveLength(107);
  // The wider type allows a lookup by any string. An absent export has the type undefined, so its
  // name stays in the filtered list and the failure message shows it.
  const door: Record<string, unknown> = components;
  // A memoised component is an object, a plain one a function.
  expect(NAMES.filter((name) => !['function', 'object'].includes(typeof door[name]))).toEqual([]);
});
