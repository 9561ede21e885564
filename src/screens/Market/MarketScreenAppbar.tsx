/*
 * Builds the market header with a favourite icon and a market selector. The pair id comes from
 * marketPairId on the header's own route, as in the screen, so both show the same market.
 */
import type { NativeStackHeaderProps } from '@react-navigation/native-stack';
import { FavIcon, MarketSelectNavigator } from '#/components';
import { SvView } from '#/kit';
import { SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { marketPairId } from './marketPair';

const MarketScreenAppbar = (props: NativeStackHeaderProps) => {
  const pairId = marketPairId(props.route.params);
  return (
    <SvAppbar
      {...props}
      noContent
      actionsNode={
        <FavIcon
          pairId={pairId}
          size={24}
          defaultColor="iconPrimary"
          iconProps={{ variant: 'simple' }}
        />
      }
    >
      <SvView style={GlobalStyles.alignSelfCenter}>
        <MarketSelectNavigator pairId={pairId} action="navigate" />
      </SvView>
    </SvAppbar>
  );
};

/**
 * Renders the app bar as a component of its own, so that it may use hooks.
 */
export const generateMarketHeader = (props: NativeStackHeaderProps) => (
  <MarketScreenAppbar {...props} />
);
