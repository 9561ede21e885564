/*
 * Draws one notification as an accordion and reports it to the server as read when it is pressed.
 * The press sends the id, `markSeen` updates the cached lists once the request is accepted, and
 * the list then passes in a notification with `isSeen` set, which removes the dot and stops
 * further requests. The card itself keeps no read state.
 */
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useLang } from '#/data/ui/useText';
import { SvAccordion, SvCard, SvIcon, SvText, SvView } from '#/kit';
import type { Notification } from '#/models/notification';
import { UserChapar } from '#/services/user/userChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { useOneAtATime } from '#/utils/secondTap';
import { markSeen } from './useNotifications';

/** Expanding a notification marks it as read. */
export const NotificationsBox = ({ notification }: { notification: Notification }) => {
  const { colors } = useAppTheme();
  const { isEn } = useLang();
  const { id, isSeen } = notification;
  const { onSendPostRequest } = usePostRequest({
    service: UserChapar.seenNotification,
    disableLoading: true,
    // Changes only the cache. A refetch at this point could take the card out of the unread list
    // while the user is still reading it.
    onAccepted: () => markSeen(id),
  });

  // A notification that is already read sends nothing, however often the accordion is opened and
  // closed.
  const read = useOneAtATime(async () => {
    if (!isSeen) await onSendPostRequest({ id });
  });

  return (
    <SvCard bgColor="backgroundPaper" topRounded bottomRounded>
      <SvAccordion
        wrapperStyle={[GlobalStyles.w100, GlobalStyles.gp1]}
        onPress={() => void read()}
        headerSlot={
          <SvView style={[GlobalStyles.flex, GlobalStyles.gp1]}>
            <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
              {isSeen ? null : <SvIcon name="circle_Fill" size={8} color={colors.error} />}
              <SvText color="textSecondary" style={GlobalStyles.flexShrink}>
                {notification.titleStr()}
              </SvText>
            </SvView>
            <SvText variant="caption-regular" color="textSecondary">
              {notification.textStr()}
            </SvText>
            <SvText
              ltr
              variant="caption-regular"
              color="textSecondary"
              textAlign={isEn ? 'left' : 'right'}
            >
              {notification.date()}
            </SvText>
          </SvView>
        }
      >
        <SvText color="textSecondary">{notification.plainTextStr()}</SvText>
        {notification.detailsStr().map(({ key, value }) => (
          <SvText key={key} color="textSecondary">{`${key}: ${value}`}</SvText>
        ))}
      </SvAccordion>
    </SvCard>
  );
};
