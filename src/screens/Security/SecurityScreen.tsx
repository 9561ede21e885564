/*
 * Builds the security page as three stacked sections: two-factor login, SecurityOtherView and a
 * list of links. The screen passes no props down, so each section has to get its own data. The
 * links hold no state: two navigate to another screen, and the third hands SECURITY_URL to
 * DeviceFunction.
 */
import { SECURITY_URL } from '#/constants/env';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvListSection, SvScrollView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { ROW_STYLE } from './rowStyle';
import { SecurityOtherView } from './SecurityOtherView';
import { TwoFaView } from './TwoFaView';

const ActivityHistoryView = () => {
  const text = useText({ namespace: 'security' });
  const { navigate } = useAppNavigation();
  // The first item of each pair is both the React key and the text key, so it has to be unique.
  // `as const` keeps the pairs as tuples; without it, title and handler would merge into one union
  // type.
  const rows = [
    ['activeSessions', () => navigate('DEVICES')],
    ['loginHistory', () => navigate('LOGIN_HISTORY')],
    ['securityTitle', () => void DeviceFunction.openLink(SECURITY_URL)],
  ] as const;
  return (
    <SvListSection title={text('activityHistory')} style={GlobalStyles.mt4}>
      {rows.map(([title, onPress]) => (
        <SvListItem key={title} arrowEnd title={text(title)} style={ROW_STYLE} onPress={onPress} />
      ))}
    </SvListSection>
  );
};

export const SecurityScreen = () => (
  <ScreenWrapper fullScreen>
    <SvScrollView fullscreen bottomSafe bounces={false}>
      <TwoFaView />
      <SecurityOtherView />
      <ActivityHistoryView />
    </SvScrollView>
  </ScreenWrapper>
);
