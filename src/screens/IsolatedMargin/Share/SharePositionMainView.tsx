/*
 * Composes the picture of a position that the user shares: logo, illustration, figures, pair
 * avatar and invite code, one below the other in a frame. The theme is fixed in two layers: dark
 * for the whole picture, and the default theme again for the figures in the box. Language and
 * digits still follow the user's settings. The sign of the profit selects the illustration.
 */
import { type PropsWithChildren, useMemo } from 'react';
import { PairAvatar } from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { WEB_DOMAIN } from '#/constants/settings';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvDivider, SvImage, SvText, SvView } from '#/kit';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { CombinedDarkTheme, CombinedDefaultTheme } from '#/theme/appTheme';
import { BASE_RADIUS, GlobalStyles } from '#/theme/globalStyles';
import { ThemeProvider } from '#/theme/paper';
import { SharePositionInfo } from './SharePositionInfo';
import { SharePositionRefCode } from './SharePositionRefCode';
import { SharePositionVectorBox, Vector } from './shapes';

/** Overrides the user's theme, so that the shared picture always looks the same. */
const FixedTheme = ({
  theme,
  children,
}: PropsWithChildren<{ theme: typeof CombinedDarkTheme }>) => {
  // Just the language and the choice of digits are taken over from the surrounding theme.
  const { appLang, useEnNumber } = useAppTheme();
  // `theme` is a function and a dependency of the memo, so pass a constant one: an inline function
  // would build a new theme on every render and re-render whatever reads it.
  const fixed = useMemo(() => theme(appLang, useEnNumber), [theme, appLang, useEnNumber]);
  return <ThemeProvider theme={fixed}>{children}</ThemeProvider>;
};

const SharePositionLogo = () => (
  <SvView style={[GlobalStyles.flexRowCenter, GlobalStyles.gp2, GlobalStyles.py3]}>
    <SvImage source={IMAGE_SRC.ISOLATED_MARGIN.LOGO} width={72} height={24} />
    <SvDivider orientation="vertical" size={10} />
    <SvText ltr variant="caption-regular" color="textPrimary">
      {WEB_DOMAIN}
    </SvText>
  </SvView>
);

/**
 * Positioned absolutely, 8 points above the bottom of the block that holds the illustration and
 * the figures. It takes up no room in the layout, so the box has to leave space for it; it comes
 * last in the block and is therefore drawn on top.
 */
const PositionPairAvatar = ({ position }: { position: IsolatedMarginPosition }) => (
  <SvView style={{ position: 'absolute', bottom: 8, alignSelf: 'center' }}>
    <PairAvatar
      pair={position.pair}
      size="xxl"
      variant="quaternary"
      showBorder
      borderColor="white"
      parentBackground="paper"
      disableName
      disableSymbol
      disableVolume
      disableLeverage
    />
  </SvView>
);

/**
 * A component of its own so that useAppTheme runs below the ThemeProvider of FixedTheme. Called in
 * SharePositionMainView, the hook would run above that provider and couldn't see the fixed theme.
 * `overflow: 'hidden'` clips the children to the rounded corners.
 */
const Frame = ({ children }: PropsWithChildren) => {
  const { colors } = useAppTheme();
  return (
    <SvView
      style={[
        GlobalStyles.px4,
        GlobalStyles.alignItemsCenter,
        {
          backgroundColor: colors.backgroundSecondary,
          borderWidth: 1,
          borderColor: colors.backgroundSecondary,
          borderRadius: BASE_RADIUS / 2,
          overflow: 'hidden',
        },
      ]}
    >
      {children}
    </SvView>
  );
};

export const SharePositionMainView = ({ position }: { position: IsolatedMarginPosition }) => {
  // An unknown profit counts as 0 here, which selects the positive illustration. SharePosition
  // doesn't get this far with `null`, so this matters to other callers.
  const pnl = position.pnl ?? 0;
  const { POSITIVE_POSITION, NEGATIVE_POSITION } = IMAGE_SRC.ISOLATED_MARGIN;
  return (
    <FixedTheme theme={CombinedDarkTheme}>
      <Frame>
        <SharePositionLogo />
        <SvView style={GlobalStyles.alignItemsCenter}>
          <SvImage
            source={pnl >= 0 ? POSITIVE_POSITION : NEGATIVE_POSITION}
            width={303}
            height={192}
            resizeMode="cover"
          />
          <SharePositionVectorBox>
            <FixedTheme theme={CombinedDefaultTheme}>
              <SharePositionInfo position={position} />
            </FixedTheme>
          </SharePositionVectorBox>
          <PositionPairAvatar position={position} />
        </SvView>
        <SharePositionRefCode />
        <Vector isPositive={pnl > 0} />
      </Frame>
    </FixedTheme>
  );
};
