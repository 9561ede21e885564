import { useEffect } from 'react';
import { CodePushUpdateBottomSheet } from '#/components/CodePushUpdateBottomSheet/CodePushUpdateBottomSheet';
import { useCodePush } from '#/data/app/update/useCodePush';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { afterInteractions } from '#/platform/scheduler';
import { CodePushSelectors } from '#/state/codePush';
import { useAppSelector } from '#/state/hooks';

/** Asks for a new installed version when the time has come, once a run at most. */
export const CodePushProvider = () => {
  const isReady = useAppSelector(CodePushSelectors.codePushInitializedSelector);
  const answer = useAppSelector(CodePushSelectors.codePushResponseSelector);
  const { shouldShowUpdateModal, setLastSeen } = useCodePush();
  const { open, onOpen, onClose } = useOpenClose();
  const type = answer?.type;

  // biome-ignore lint/correctness/useExhaustiveDependencies: an answer of another type is judged anew
  useEffect(() => {
    if (!isReady || !shouldShowUpdateModal()) return;
    return afterInteractions(() => {
      onOpen();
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
