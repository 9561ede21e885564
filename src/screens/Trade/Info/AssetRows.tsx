/*
 * Renders the user's assets as rows of a card, each leading to the wallet page of its currency. A
 * card is not one element: every row brings its own piece, and the first and last pieces add the
 * rounded corners. This allows a list to render rows singly and still look like one card.
 */
import { CoinIcon } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { SvCard, SvDivider, SvPressable, SvText, SvView } from '#/kit';
import type { UserFund } from '#/models/userFund';
import { GlobalStyles } from '#/theme/globalStyles';

const AssetRow = ({ asset }: { asset: UserFund }) => {
  const { navigate } = useAppNavigation();
  // `getCurrency` is read as a property, without a call, and yields the currency itself.
  const { currencyId, getCurrency: currency } = asset;
  return (
    <SvPressable
      touchable
      onPress={() => navigate('WALLET_SPOT_ID', { currencyId })}
      style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2, GlobalStyles.py3]}
    >
      <CoinIcon
        showName
        showSymbol={false}
        size={24}
        currency={currency}
        nameTextProps={{ numberOfLines: 1, ellipsizeMode: 'tail' }}
        style={GlobalStyles.flexShrink}
      />
      <SvView ltr style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
        <SvText ltr>{asset.pureAssetStr()}</SvText>
        <SvText uppercase color="textSecondary">
          {currency.symbol}
        </SvText>
      </SvView>
    </SvPressable>
  );
};

/**
 * The position decides the look. A single asset is both first and last, so it is rounded at both
 * ends and has no divider; three assets give two dividers.
 */
type AssetCardRowProps = { asset: UserFund; isFirst: boolean; isLast: boolean };

/** One row of a card that consists of such rows. */
export const AssetCardRow = ({ asset, isFirst, isLast }: AssetCardRowProps) => (
  <SvCard
    bgColor="background"
    topRounded={isFirst}
    bottomRounded={isLast}
    disablePadding
    style={[GlobalStyles.px3, GlobalStyles.mx4]}
  >
    <AssetRow asset={asset} />
    {isLast ? null : <SvDivider />}
  </SvCard>
);

/** A card of assets. Long lists are rendered row by row instead, see `useAssetRows`. */
export const AssetsList = ({ assets }: { assets: UserFund[] }) => (
  <SvView>
    {assets.map((asset, index) => (
      <AssetCardRow
        key={asset.currencyId}
        asset={asset}
        isFirst={index === 0}
        isLast={index === assets.length - 1}
      />
    ))}
  </SvView>
);
