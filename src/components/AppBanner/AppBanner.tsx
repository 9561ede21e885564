/*
 * Draws the announcement row from settings in the app state. `useSteadyBanner` decides which
 * settings are in force, and `AppBanner` then checks them against the version stored on the device
 * and the user's verification status. The hook is exported because `AuthBanner` has to give way to
 * the same settings.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { LOCAL_STORAGE_KEYS } from '#/constants/keys';
import { useLocalStorage } from '#/data/app/recents';
import { useKYC } from '#/data/person/useKYC';
import { useLatest } from '#/data/ui/timing';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvIcon, SvPressable, SvText, SvView } from '#/kit';
import type { AppBannerConfig } from '#/services/app/types';
import { AppSelectors } from '#/state/app';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { openServerLink } from '#/utils/serverLink';

const HEIGHT = 40;
/**
 * Used until something is stored. With version 0, an announcement from version 1 on is new.
 */
const NOTHING_SEEN = { banner: { version: 0 }, modal: { version: 0 } };

/**
 * The icon is the back arrow, mirrored in left-to-right layouts so that it points forward in both
 * directions.
 */
const BannerRow = ({ bannerTitle, bannerLink }: AppBannerConfig) => {
  const { colors } = useAppTheme();
  return (
    <SvPressable
      role={bannerLink ? 'link' : 'none'}
      onPress={() => void openServerLink(bannerLink)}
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.gp2,
        GlobalStyles.px4,
        { height: HEIGHT, backgroundColor: colors.primary },
      ]}
    >
      <SvView style={GlobalStyles.flex}>
        <SvText fitView variant="body1-bold" color="textButton">
          {bannerTitle}
        </SvText>
      </SvView>
      <SvView
        style={[
          GlobalStyles.radius2,
          GlobalStyles.p1,
          { backgroundColor: colors.gray200 },
          !DeviceFunction.isRTL() && { transform: [{ scaleX: -1 }] },
        ]}
      >
        <SvIcon name="arrow_back" size={16} iconColor="title" />
      </SvView>
    </SvPressable>
  );
};

/**
 * The settings of the announcement banner. The first ones are used as soon as they arrive. Later
 * changes wait until the screen is focused again: they would move the page under the user's finger.
 */
export const useSteadyBanner = (): AppBannerConfig | null => {
  const latest = useAppSelector(AppSelectors.appBannerSelector);
  const [shown, setShown] = useState(latest);
  // Setting state during render makes React render again at once, without first showing an empty
  // banner. The condition fails as soon as `shown` is filled, so this cannot loop.
  if (!shown && latest) setShown(latest);
  // The ref gives the focus effect the newest settings while its callback stays the same. With
  // `latest` as a dependency, the effect would run again on each change and swap the banner while
  // the screen is in use.
  const takeOver = useLatest(() => setShown(latest));
  useFocusEffect(useCallback(() => takeOver.current(), [takeOver]));
  return shown;
};

/** The announcement above the home screen. Unverified users see `AuthBanner` instead. */
export const AppBanner = ({ usage }: { usage: string }) => {
  const settings = useSteadyBanner();
  const [seen] = useLocalStorage(LOCAL_STORAGE_KEYS.APP_BANNER, NOTHING_SEEN);
  const { kycStatus } = useKYC();

  // Missing settings give NaN, and NaN > 0 is false, so nothing counts as new. If version 3 was
  // seen, 3 stays hidden and 4 is shown.
  const isNew = Number(settings?.bannerVersion) > Number(seen.banner?.version ?? 0);
  // While the verification status is still unknown, it does not hold the banner back.
  const isShown =
    usage === 'banner' && settings?.bannerEnable && isNew && !kycStatus?.isNotAuthenticated();
  return isShown ? <BannerRow {...settings} /> : null;
};
