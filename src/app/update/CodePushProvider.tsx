/*
 * Opens a bottom sheet for the update response in the store. The effect waits until the store is
 * ready and `shouldShowUpdateModal` agrees, then opens the sheet after the running interactions.
 * Closing and postponing do the same: they only close it.
 */
import { useEffect } from 'react';
import { CodePushUpdateBottomSheet } from '#/components/CodePushUpdateBottomSheet/CodePushUpdateBottomSheet';
import { useCodePush } from '#/data/app/update/useCodePush';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { afterInteractions } from '#/platform/scheduler';
import { CodePushSelectors } from '#/state/codePush';
import { useAppSelector } from '#/state/hooks';

/** Prompts the user to update the installed app, if that is due after the start. */
export const CodePushProvider = () => {
  const isReady = useAppSelector(CodePushSelectors.codePushInitializedSelector);
  const answer = useAppSelector(CodePushSelectors.codePushResponseSelector);
  const { shouldShowUpdateModal, setLastSeen } = useCodePush();
  const { open, onOpen, onClose } = useOpenClose();
  const type = answer?.type;

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again for another type of update
  useEffect(() => {
    if (!isReady || !shouldShowUpdateModal()) return;
    // The returned value becomes the effect's cleanup, which React runs on unmount and before the
    // effect runs again.
    return afterInteractions(() => {
      onOpen();
      // Called together with the opening, so a passed check alone doesn't count as seen.
      setLastSeen();
    });
  }, [isReady, type, shouldShowUpdateModal, onOpen, setLastSeen]);

  return answer ? (
    <CodePushUpdateBottomSheet
      open={open}
      codePushResponse={answer}
      onClose={onClose}
      onRemindLater={onClose}
    />
  ) : null;
};
