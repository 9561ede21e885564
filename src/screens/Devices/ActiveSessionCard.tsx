/*
 * Draws one session as a card with its agent, its IP address and a delete button. Pressing the
 * button ends nothing here: the card just passes the session's id to `onDelete`, and the parent
 * decides what follows.
 */
import { useText } from '#/data/ui/useText';
import { SvCard, SvIconButton, SvText, SvView } from '#/kit';
import type { ActiveSession } from '#/models/logins';
import { GlobalStyles } from '#/theme/globalStyles';

type ActiveSessionCardProps = { session: ActiveSession; onDelete: (id: number) => void };

export const ActiveSessionCard = ({ session, onDelete }: ActiveSessionCardProps) => {
  const text = useText({ namespace: 'security' });
  // A missing or empty IP address becomes dashes, so the second line keeps its place.
  return (
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp2}>
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvText style={GlobalStyles.flexShrink}>{session.getAgent()}</SvText>
        <SvIconButton
          icon="delete"
          size={20}
          hitSlop={10}
          aria-label={text('removeDevice')}
          onPress={() => onDelete(session.id)}
        />
      </SvView>
      <SvText ltr forceEn color="textSecondary">
        {session.ip || '---'}
      </SvText>
    </SvCard>
  );
};
