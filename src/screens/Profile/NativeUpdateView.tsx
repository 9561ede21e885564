/*
 * Shows a hint on the profile screen while a native update is on offer, with a button that opens
 * the download link. The update answer and the date on which the update was first seen come from
 * the store, and useCodePush decides from them whether to show the hint and which deadline to
 * name.
 */
import { persianDate } from '#/data/app/update/persianDate';
import { useCodePush } from '#/data/app/update/useCodePush';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvIcon, SvText, SvView } from '#/kit';
import { CacheSelectors } from '#/state/cache';
import { CodePushSelectors } from '#/state/codePush';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';

/** Offers a new version of the native app, with the date until which it has to be installed. */
export const NativeUpdateView = () => {
  const text = useText({ namespace: 'codePush' });
  const { openDownloadLink, updateDeadline, shouldOpenNativeUpdateBottomSheet } = useCodePush();
  const answer = useAppSelector(CodePushSelectors.codePushResponseSelector);
  const firstSeen = useAppSelector(CacheSelectors.cacheNativeUpdateFirstSeenSelector);
  // Stands below all the hooks, because React needs them to run in the same order on every render.
  if (!shouldOpenNativeUpdateBottomSheet(answer)) return null;

  // Without a deadline the icon is left out and the text is empty, but the text element stays in
  // the row before the button.
  const deadline = updateDeadline(answer, firstSeen?.date);
  return (
    <SvHint
      variant="warning"
      style={[GlobalStyles.mx2, GlobalStyles.mt2]}
      slot={
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
          {deadline ? <SvIcon name="hourglass" size={20} iconColor="main" /> : null}
          <SvText style={GlobalStyles.flex}>
            {deadline ? text('updateDeadline', { date: persianDate(deadline) }) : ''}
          </SvText>
          <SvButton2 withPaddingX size="xsm" onPress={() => void openDownloadLink(answer)}>
            {text('update')}
          </SvButton2>
        </SvView>
      }
    />
  );
};
