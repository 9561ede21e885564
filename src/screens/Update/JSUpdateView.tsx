/*
 * Shows the waiting view of a forced script update and starts the update itself. The install gets
 * the response held in the store and begins once the screen's transition has ended. Meanwhile
 * progress events feed one state value, which the bar at the bottom draws.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useCodePush } from '#/data/app/update/useCodePush';
import { useTransitionEnd } from '#/data/ui/screenEvents';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvActivityIndicator, SvText, SvView } from '#/kit';
import { onUpdateProgress } from '#/platform/updateModule';
import { CodePushSelectors } from '#/state/codePush';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';

const BAR_HEIGHT = 8;
const BAR_MARGIN = 12;

/** Fills from left to right in both languages. */
const ProgressBar = ({ progress }: { progress: number }) => {
  // Progress is a fraction from 0 to 1. A value of 0.256 is announced as 26 and drawn 25.6% wide,
  // so only the spoken value is rounded.
  const { colors } = useAppTheme();
  const text = useText({ namespace: 'codePush' });
  return (
    <View
      accessible
      role="progressbar"
      aria-label={text('update')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress * 100)}
      {...{ dir: 'ltr' }}
      style={{
        direction: 'ltr',
        height: BAR_HEIGHT,
        borderRadius: 4,
        overflow: 'hidden',
        backgroundColor: colors.divider,
        transform: [{ translateX: -1 }],
      }}
    >
      <View
        style={{ height: '100%', width: `${progress * 100}%`, backgroundColor: colors.primary }}
      />
    </View>
  );
};

/** Installs a mandatory script update, after which the app restarts. */
export const JSUpdateView = () => {
  const { safeBottom } = useSafeArea();
  const { onStartupForceJSUpdate } = useCodePush();
  const answer = useAppSelector(CodePushSelectors.codePushResponseSelector);
  const [progress, setProgress] = useState(0);

  // Events may arrive out of order or start over, and the larger value wins: after 0.6, a 0.4
  // leaves the bar at 0.6. What onUpdateProgress returns becomes the effect's cleanup on unmount.
  useEffect(() => onUpdateProgress((next) => setProgress((last) => Math.max(last, next))), []);
  useTransitionEnd(() => void onStartupForceJSUpdate(answer));

  return (
    <SvView style={[GlobalStyles.center, GlobalStyles.gp4]}>
      <SvText variant="h1-bold">JS Force Update</SvText>
      <SvActivityIndicator />
      <View style={{ position: 'absolute', start: 16, end: 16, bottom: safeBottom + BAR_MARGIN }}>
        <ProgressBar progress={progress} />
      </View>
    </SvView>
  );
};
