/*
 * Joins two independent sources: the deposit context says whether the modal is open and for which
 * network, and the tutorial hook says whether the video has been seen. Closing the modal updates
 * both.
 */
import { VideoTutorial } from '#/components';
import { STORAGE_ROUTES } from '#/constants/env';
import { useTutorialVideo } from '#/data/app/useTutorialVideo';
import { useText } from '#/data/ui/useText';
import { SvText } from '#/kit';
import { RichText } from '#/locales/RichText';
import { useDepositCryptoContext } from './DepositCryptoProvider';

/** In seconds. */
const MEMO_VIDEO_DURATION = 20;

/** Warns that deposits on this network need a memo; the first time with a video to watch. */
export const TagModal = () => {
  const text = useText();
  const { isSeen, onCheckVideo } = useTutorialVideo({ type: 'deposit' });
  const { selectedNetwork, tagModalOpen, closeTagModal } = useDepositCryptoContext();
  return (
    <VideoTutorial
      open={tagModalOpen}
      title={text('attention')}
      isSeen={isSeen}
      videoDuration={MEMO_VIDEO_DURATION}
      videoSrc={STORAGE_ROUTES.depositMemo}
      showSeconds
      onClose={() => {
        // The context owns the open state, so without this call the modal would stay open.
        closeTagModal();
        // Reported on closing, not on opening, so that the modal doesn't count as seen while it is
        // still being read.
        if (!isSeen) onCheckVideo();
      }}
    >
      <SvText>
        <RichText
          ns="deposit"
          i18nKey="tagMandate"
          values={{ network: selectedNetwork?.name }}
          components={[<SvText key="network" variant="body2-bold" />]}
        />
      </SvText>
    </VideoTutorial>
  );
};
