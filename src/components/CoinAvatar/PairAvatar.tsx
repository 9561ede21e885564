/*
 * Renders a market as the icons of its two currencies with names, symbols, leverage and volume.
 * The variant decides where the symbol or the volume goes, and the shared frame places the result
 * around the icon. The `disable` flags remove single parts without changing the place of the
 * others. Leverage and volume are looked up by the pair's id, while names, symbols and logos come
 * from the pair itself.
 */
import { usePairQuoteValueStr } from '#/data/markets/pairs';
import { SvText, SvView } from '#/kit';
import type { Pair } from '#/models/pair';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { AvatarIcon } from './AvatarIcon';
import { AvatarDivider, AvatarFrame, AvatarLine, AvatarText } from './AvatarLine';
import { LeverageBadge } from './LeverageBadge';
import { type AvatarSize, type AvatarTextRole, TEXT_VARIANT, VOLUME_VARIANT } from './sizes';

type PairAvatarNameProps = {
  pair: Pair;
  size: AvatarSize;
  /**
   * "name" is the base currency alone; "fullName" and "symbol" show base and quote with a divider
   * between them.
   */
  type: 'name' | 'fullName' | 'symbol';
  variant: AvatarTextRole;
  disableTopPadding?: boolean;
};

/**
 * Base and quote are separate texts with the same style, so each is truncated on its own and a
 * long base name cannot push out the quote.
 */
export const PairAvatarName = ({
  pair,
  size,
  type,
  variant,
  disableTopPadding,
}: PairAvatarNameProps) => {
  // Selects the width limit, the texts and the lowering together. Only symbols are lowered, by 2
  // points, unless `disableTopPadding` is set.
  const isSymbol = type === 'symbol';
  const textProps = {
    kind: isSymbol ? ('symbol' as const) : ('name' as const),
    variant: TEXT_VARIANT[size][variant],
    color: variant === 'primary' ? ('textTitle' as const) : ('textPrimary' as const),
  };
  return (
    <AvatarLine lowered={isSymbol && !disableTopPadding}>
      <AvatarText {...textProps}>
        {isSymbol ? pair.baseSymbol() : pair.baseCurrencyName()}
      </AvatarText>
      {type !== 'name' && (
        <>
          <AvatarDivider />
          <AvatarText {...textProps}>
            {isSymbol ? pair.quoteSymbol() : pair.quoteCurrencyName()}
          </AvatarText>
        </>
      )}
    </AvatarLine>
  );
};

/** The market's 24-hour volume in the quote currency. */
export const PairAvatarVolume = ({ pairId, size }: { pairId: number; size: AvatarSize }) => (
  <SvText ltr variant={VOLUME_VARIANT[size]} color="textPrimary">
    {usePairQuoteValueStr(pairId)}
  </SvText>
);

export type PairAvatarProps = {
  pair: Pair;
  variant?: 'primary' | 'secondary' | 'tertiary' | 'quaternary';
  size?: AvatarSize;
  disableIcon?: boolean;
  disableSymbol?: boolean;
  disableLeverage?: boolean;
  /**
   * Matters only for "tertiary", the one variant that shows the volume.
   */
  disableVolume?: boolean;
  disableName?: boolean;
  /**
   * Matters only for "quaternary" with a quote logo, since other icons don't pass it on to the
   * base logo.
   */
  showBorder?: boolean;
  borderColor?: ColorToken;
  parentBackground?: 'surface' | 'paper';
};

export const PairAvatar = ({
  pair,
  variant = 'primary',
  size = 'md',
  disableIcon,
  disableSymbol,
  disableLeverage,
  disableVolume,
  disableName,
  showBorder,
  borderColor,
  parentBackground = 'surface',
}: PairAvatarProps) => {
  // Used in one place at most: beside the name for "primary", below the icon for "secondary" and
  // under the name for "quaternary". "tertiary" leaves it out and shows both full names instead.
  // When disabled it is `false`, which React renders as nothing.
  const symbol = !disableSymbol && (
    <PairAvatarName pair={pair} size={size} type="symbol" variant="secondary" />
  );
  // Creating the element does not look up the volume yet. The hook inside runs only when
  // "tertiary" places it in the frame.
  const volume = !disableVolume && <PairAvatarVolume pairId={pair.pairId} size={size} />;
  return (
    <AvatarFrame
      icon={
        !disableIcon && (
          <AvatarIcon
            logo={pair.logo}
            quoteLogo={pair.quoteLogo()}
            size={size}
            largeIcon={variant === 'quaternary'}
            showBorder={showBorder}
            borderColor={borderColor}
            paperBorder={parentBackground === 'paper'}
          />
        )
      }
      lines={
        <>
          <SvView row style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
            {!disableName && (
              <PairAvatarName
                pair={pair}
                size={size}
                type={variant === 'tertiary' ? 'fullName' : 'name'}
                variant="primary"
              />
            )}
            {variant === 'primary' && symbol}
            {!disableLeverage && <LeverageBadge pairId={pair.pairId} />}
          </SvView>
          {variant === 'quaternary' && symbol}
        </>
      }
      below={(variant === 'secondary' && symbol) || (variant === 'tertiary' && volume)}
    />
  );
};
