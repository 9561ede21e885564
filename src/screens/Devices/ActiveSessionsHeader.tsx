/*
 * Renders what stands above the list of other sessions: a card for the current session and a
 * heading row with the button that signs the others out. `ActiveSessionsHeader` reduces the
 * current session to two plain strings for the card and forwards its remaining props to the
 * heading row. It keeps no state and sends no request.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvIcon, SvText, SvView } from '#/kit';
import type { ActiveSession } from '#/models/logins';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Replaces an agent or IP address that is missing or empty, as both are tested with `||`.
 */
const UNKNOWN = '---';

/**
 * Both props are optional because there may be no current session. The card is drawn even then,
 * with two placeholders.
 */
const CurrentSessionList = ({ agent, ip }: { agent?: string; ip?: string }) => {
  const text = useText({ namespace: 'security' });
  const { colors } = useAppTheme();
  return (
    <SvView style={GlobalStyles.gp2}>
      <SvText role="heading" variant="subtitle1-regular" color="textTitle">
        {text('currentDevice')}
      </SvText>
      <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp2}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
          <SvIcon name="fiber_manual_record_Fill" size={14} color={colors.success} />
          <SvText style={GlobalStyles.flexShrink}>{agent || UNKNOWN}</SvText>
        </SvView>
        <SvText ltr forceEn color="textSecondary">
          {ip || UNKNOWN}
        </SvText>
      </SvCard>
    </SvView>
  );
};

/**
 * The row does not know the sessions, so the parent has to tell it when there is nothing to sign
 * out.
 */
type OtherSessionsActionProps = { onDeleteAll: () => void; disabled: boolean };

const OtherSessionsAction = ({ onDeleteAll, disabled }: OtherSessionsActionProps) => {
  const text = useText({ namespace: 'security' });
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
      <SvText role="heading" variant="subtitle1-regular" color="textTitle">
        {text('otherDevices')}
      </SvText>
      <SvButton2
        variant="text"
        color="error"
        size="sm"
        edge="end"
        edgeSize={8}
        disabled={disabled}
        onPress={onDeleteAll}
      >
        {text('logoutFromAll')}
      </SvButton2>
    </SvView>
  );
};

type ActiveSessionsHeaderProps = OtherSessionsActionProps & { currentSession?: ActiveSession };

export const ActiveSessionsHeader = ({ currentSession, ...action }: ActiveSessionsHeaderProps) => (
  <SvView style={[GlobalStyles.gp4, GlobalStyles.mb2]}>
    <CurrentSessionList agent={currentSession?.getAgent()} ip={currentSession?.ip} />
    <OtherSessionsAction {...action} />
  </SvView>
);
