/*
 * Runs the visible side of a withdrawal through several sheets. The provider decides whether the
 * summary is open, while useWithdrawal supplies the order and the state of the later steps: video,
 * codes and the bullion note. The summary has two forms: the normal one submits the order, the
 * other leads to the history if the order may already have been made.
 */
import { VerifyWithdrawModal, VideoTutorial } from '#/components';
import { STORAGE_ROUTES } from '#/constants/env';
import { useCountdownTimer } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { AskedBeforeSummary } from './AskedBeforeSummary';
import { CommodityWithdrawConfirmationModal } from './CommodityWithdrawConfirmationModal';
import { OrderRows } from './OrderRows';
import { useWithdrawal } from './useWithdrawal';
import { useWithdrawContext } from './WithdrawProvider';
import type { WithdrawOrder } from './withdrawOrder';

/** Seconds before a withdrawal of bullion can be confirmed, against hasty orders. */
const COMMODITY_LOCK = 10;
const VIDEO_LENGTH = 210;
const VIDEO_SPEED = 1.5;

type SummaryProps = { order: WithdrawOrder; onConfirm: () => void; onCancel: () => void };

/**
 * The order is taken out and the remaining props, onConfirm and onCancel, are spread onto the
 * layout.
 */
const Summary = ({ order, ...actions }: SummaryProps) => {
  const text = useText({ namespace: 'withdraw' });
  const isCommodity = order.type === 'gold';
  // Bullion starts at 10 seconds and other orders at 0, so those can be confirmed at once.
  const { seconds } = useCountdownTimer({ timer: isCommodity ? COMMODITY_LOCK : 0 });
  // With 7 seconds left the bullion button ends in "(7 …)" with the translated unit; at 0 the
  // suffix is gone and the button is enabled. The other orders have a fixed label without it.
  const wait = seconds > 0 ? ` (${seconds} ${text('second', { isCommon: true })})` : '';
  return (
    <ConfirmModalLayout
      enableDynamicSizing
      closeOnConfirm={false}
      contentStyle={GlobalStyles.gp4}
      confirmText={
        isCommodity
          ? `${text('buttons.confirm', { isCommon: true })}${wait}`
          : text('confirmButton')
      }
      confirmDisable={seconds > 0}
      {...actions}
    >
      {isCommodity ? (
        <SvText variant="body2-regular">
          {text('commodityWithdrawConfirmText', { name: order.currency.nameText() })}
        </SvText>
      ) : null}
      <OrderRows order={order} />
    </ConfirmModalLayout>
  );
};

/** The sheets of a withdrawal: summary, video, codes and, for bullion, a note on the delivery. */
export const ConfirmModal = () => {
  const text = useText({ namespace: 'withdraw' });
  const { confirmModalIsOpen, onCloseConfirmModal } = useWithdrawContext();
  // The video, codes and bullion objects are spread as props onto their sheets, so their fields
  // must match what those components expect.
  const { order, isAskedBefore, submit, seeHistory, video, codes, bullion } = useWithdrawal();
  // The sheets below need an order, for its rows or its currency. The check comes after the hooks
  // because React needs them to run in the same order on every render.
  if (!order) return null;
  return (
    <>
      <SvModal
        open={confirmModalIsOpen}
        title={text('confirmWithdrawal')}
        enableDynamicSizing
        onClose={onCloseConfirmModal}
      >
        {isAskedBefore ? (
          <AskedBeforeSummary onConfirm={seeHistory} onCancel={onCloseConfirmModal}>
            <OrderRows order={order} />
          </AskedBeforeSummary>
        ) : (
          <Summary order={order} onConfirm={submit} onCancel={onCloseConfirmModal} />
        )}
      </SvModal>
      <VideoTutorial
        {...video}
        videoSrc={STORAGE_ROUTES.cryptoWithdraw}
        videoDuration={VIDEO_LENGTH}
        playbackSpeed={VIDEO_SPEED}
      />
      {codes ? <VerifyWithdrawModal {...codes} /> : null}
      <CommodityWithdrawConfirmationModal {...bullion} currency={order.currency} />
    </>
  );
};
