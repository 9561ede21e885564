/*
 * Renders a currency as an icon with its name, symbol or balance, and several currencies as a row
 * of overlapping icons. The single avatar builds its text parts from one name component, picks the
 * arrangement for the variant and hands it to the shared frame. Text styles come from the size
 * tables, so one `size` scales the icon and the texts together.
 */
import { PrivateText } from '#/components/PrivateText/PrivateText';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import type { Currency } from '#/models/currency';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';
import { AvatarIcon, AvatarListIcon } from './AvatarIcon';
import { AvatarDivider, AvatarFrame, AvatarLine, AvatarText } from './AvatarLine';
import { type AvatarSize, type AvatarTextRole, TEXT_VARIANT } from './sizes';

type CurrencyAvatarNameProps = {
  currency: Currency;
  /**
   * "dividerSymbol" is the symbol with a vertical divider before it, for use behind a name on the
   * same line.
   */
  type: 'name' | 'symbol' | 'dividerSymbol';
  variant: AvatarTextRole;
  size: AvatarSize;
  /**
   * Affects only the two symbol types, which otherwise sit 2 points lower. The name has no such
   * padding.
   */
  disableTopPadding?: boolean;
};

export const CurrencyAvatarName = ({
  currency,
  type,
  variant,
  size,
  disableTopPadding,
}: CurrencyAvatarNameProps) => {
  // The role and the type are independent: a symbol can take the primary style when it stands
  // alone. For "md", primary is "body1-medium" and secondary is "caption-regular".
  const textVariant = TEXT_VARIANT[size][variant];
  if (type === 'name') {
    return (
      <AvatarText kind="name" variant={textVariant} color="textPrimary">
        {currency.nameText()}
      </AvatarText>
    );
  }
  return (
    <AvatarLine lowered={!disableTopPadding}>
      {type === 'dividerSymbol' && <AvatarDivider />}
      <AvatarText kind="symbol" variant={textVariant} color="textTitle">
        {currency.symbol.toUpperCase()}
      </AvatarText>
    </AvatarLine>
  );
};

/** The user's balance of the currency. Only currencies from `selectCurrencies` contain it. */
export const CurrencyAvatarAsset = ({
  currency,
  size,
}: {
  currency: Currency;
  size: AvatarSize;
}) => {
  // The hook has to run before the early return, so that the order of hooks stays the same when
  // the balance appears or disappears.
  const text = useText();
  if (!currency.asset) return null;
  return (
    <PrivateText variant={TEXT_VARIANT[size].secondary} color="textSecondary" numberOfLines={1}>
      {`${text('fund')}: ${currency.asset.totalStr()}`}
    </PrivateText>
  );
};

export type CurrencyAvatarProps = {
  currency: Currency;
  variant?: 'primary' | 'secondary' | 'tertiary' | 'quaternary' | 'asset';
  size?: AvatarSize;
  disableIcon?: boolean;
  /**
   * Has no effect on the "tertiary" variant, where the symbol is the only text.
   */
  disableSymbol?: boolean;
  parentBackground?: 'surface' | 'paper';
};

export const CurrencyAvatar = ({
  currency,
  variant = 'primary',
  size = 'md',
  disableIcon,
  disableSymbol,
  parentBackground = 'surface',
}: CurrencyAvatarProps) => {
  const shared = { currency, size };
  const withSymbol = !disableSymbol;
  const name = <CurrencyAvatarName {...shared} type="name" variant="primary" />;
  const symbol = <CurrencyAvatarName {...shared} type="symbol" variant="secondary" />;
  // Name and symbol on one line; without the symbol, the divider goes too.
  const nameAndSymbol = (
    <SvView row style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
      {name}
      {withSymbol && <CurrencyAvatarName {...shared} type="dividerSymbol" variant="secondary" />}
    </SvView>
  );
  // These are only elements, and React renders just the one that is picked below. Parts of the
  // other variants therefore run no hooks. "secondary" has only the name here, because its symbol
  // goes below the icon, while "quaternary" stacks both beside a large icon. At "md" that icon is
  // 32 instead of 16.
  const lines = {
    primary: nameAndSymbol,
    secondary: name,
    tertiary: <CurrencyAvatarName {...shared} type="symbol" variant="primary" />,
    quaternary: (
      <>
        {name}
        {withSymbol && symbol}
      </>
    ),
    asset: (
      <>
        {nameAndSymbol}
        <CurrencyAvatarAsset {...shared} />
      </>
    ),
  };
  return (
    <AvatarFrame
      icon={
        !disableIcon && (
          <AvatarIcon
            logo={currency.logo}
            size={size}
            largeIcon={variant === 'quaternary' || variant === 'asset'}
            paperBorder={parentBackground === 'paper'}
          />
        )
      }
      lines={lines[variant]}
      below={variant === 'secondary' && withSymbol && symbol}
    />
  );
};

export type CurrencyListAvatarProps = {
  currencyList: Currency[];
  size?: AvatarSize;
  parentBackground?: 'surface' | 'paper';
  borderColor?: ColorToken;
};

/**
 * An empty list gives an empty row. `size` may stay undefined, since the icon row falls back to
 * "md". A given `borderColor` wins over the colour that `parentBackground` implies.
 */
export const CurrencyListAvatar = ({
  currencyList,
  size,
  parentBackground,
  borderColor,
}: CurrencyListAvatarProps) => (
  <AvatarListIcon
    logoList={currencyList.map(({ logo }) => logo)}
    size={size}
    paperBorder={parentBackground === 'paper'}
    borderColor={borderColor}
  />
);
