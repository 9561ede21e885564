/*
 * Draws the pressable element that opens a market picker, as plain text, a select field, a search
 * box or an avatar. `MarketSelectPress` looks at `variant` and hands the remaining work to one
 * private component. Each of these takes the market's data from hooks by pair id and passes the
 * press on, so no state is kept here. Without a pair id the text and avatar forms still draw their
 * arrow and can be pressed.
 */
import { type ComponentProps, useMemo } from 'react';
import { CoinAvatar } from '#/components/CoinAvatar/CoinAvatar';
import { LeverageBadge } from '#/components/CoinAvatar/LeverageBadge';
import type { PairAvatarProps } from '#/components/CoinAvatar/PairAvatar';
import { PairTrendingChanges } from '#/components/TrendingChanges/TrendingChanges';
import { EMPTY_STRING } from '#/constants/identifiers';
import { usePairMarketName, usePairNameText, usePurePair } from '#/data/markets/pairs';
import { useText } from '#/data/ui/useText';
import { SvIcon, SvPressable, SvSelectField, SvText, SvTextInput } from '#/kit';
import { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * The checks below are for truthiness, so an id of 0 counts as no market, just like null and
 * undefined.
 */
type PairId = number | null | undefined;

/**
 * Caps the name's width, so that a long name is cut to one line and leaves room for the arrow and
 * badges beside it.
 */
const NAME_WIDTH = 140;

/**
 * A component of its own, so that the name hook runs only while there is a pair id:
 * `MarketSelectText` mounts it conditionally, which a direct hook call would not allow.
 */
const TextNameView = ({ pairId }: { pairId: number }) => (
  <SvText variant="body2-regular" numberOfLines={1} style={{ maxWidth: NAME_WIDTH }}>
    {usePairMarketName(pairId)}
  </SvText>
);

type TextProps = {
  pairId?: PairId;
  withTrendingChanges?: boolean;
  withLeverage?: boolean;
  /** Fades while pressed. */
  touchable?: boolean;
  onPress?: () => void;
};

/**
 * The badge and the price change need both their flag and a pair id. With `withLeverage` set but
 * no id, just the arrow is drawn.
 */
const MarketSelectText = ({
  pairId,
  withTrendingChanges,
  withLeverage,
  touchable,
  onPress,
}: TextProps) => (
  <SvPressable
    touchable={touchable}
    aria-haspopup="dialog"
    hitSlop={8}
    onPress={onPress}
    style={GlobalStyles.flexRowCenter}
  >
    {pairId ? <TextNameView pairId={pairId} /> : null}
    <SvIcon name="arrow_drop_down" />
    {withLeverage && pairId ? <LeverageBadge pairId={pairId} size="sm" /> : null}
    {withTrendingChanges && pairId ? (
      <PairTrendingChanges
        pairId={pairId}
        highlight
        transparent
        isWithIcon={false}
        style={[{ width: 'auto' }, GlobalStyles.ml1]}
      />
    ) : null}
  </SvPressable>
);

type SelectProps = Omit<ComponentProps<typeof SvSelectField>, 'value' | 'variant'> & {
  pairId?: PairId;
};

/**
 * The label and placeholder come before the spread, so a caller can override them. The value comes
 * after it and is always the name found for `pairId`.
 */
const MarketSelectSelect = ({ pairId, ...fieldProps }: SelectProps) => {
  const text = useText();
  return (
    <SvSelectField
      label={text('selectMarket')}
      placeholder={text('selectMarket')}
      {...fieldProps}
      value={usePairNameText(pairId)}
    />
  );
};

const MarketSelectTextInput = ({ onPress }: { onPress?: () => void }) => (
  <SvTextInput
    readOnly
    size="sm"
    startIcon="search"
    placeholder={useText()('marketSearch')}
    onPress={onPress}
  />
);

type AvatarProps = {
  pairId?: PairId;
  avatarProps?: Partial<PairAvatarProps>;
  touchable?: boolean;
  onPress?: () => void;
};

/**
 * The `Pair` is built again only when the record changes. For an unknown market this draws
 * nothing, which leaves the arrow alone in the trigger.
 */
const AvatarCoinIconView = ({ pairId, avatarProps }: AvatarProps) => {
  const record = usePurePair(pairId);
  // A plain record, except for an unknown market: `DEFAULT_PAIR` is a `Pair` already.
  const pair = useMemo(() => (record instanceof Pair ? null : new Pair(record)), [record]);
  return pair ? <CoinAvatar {...avatarProps} pair={pair} /> : null;
};

/**
 * Tells a missing id from an unknown market: the former shows `EMPTY_STRING`, the latter is left
 * to `AvatarCoinIconView`.
 */
const MarketSelectAvatar = ({ pairId, avatarProps, touchable, onPress }: AvatarProps) => (
  <SvPressable
    touchable={touchable}
    aria-haspopup="dialog"
    hitSlop={8}
    onPress={onPress}
    style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}
  >
    {pairId ? (
      <AvatarCoinIconView pairId={pairId} avatarProps={avatarProps} />
    ) : (
      <SvText>{EMPTY_STRING}</SvText>
    )}
    <SvIcon name="arrow_drop_down" iconColor="secondary" />
  </SvPressable>
);

export type MarketSelectPressProps =
  | (TextProps & { variant?: 'text' })
  | (SelectProps & { variant: 'select' })
  | { variant: 'textInput'; pairId?: PairId; onPress?: () => void }
  | (AvatarProps & { variant: 'avatar' });

/** The trigger of a market picker, in four variants. */
export const MarketSelectPress = (props: MarketSelectPressProps) => {
  switch (props.variant) {
    case 'select': {
      // `variant` is taken out because `SvSelectField` has a `variant` prop of its own, which the
      // spread would otherwise set to 'select'.
      const { variant: _variant, ...fieldProps } = props;
      return <MarketSelectSelect {...fieldProps} />;
    }
    case 'textInput':
      return <MarketSelectTextInput onPress={props.onPress} />;
    case 'avatar':
      return <MarketSelectAvatar {...props} />;
    // Reached for 'text' and for an absent variant, which is why `variant` is optional in that
    // member of the union only.
    default:
      return <MarketSelectText {...props} />;
  }
};
