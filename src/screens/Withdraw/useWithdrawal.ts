/*
 * Takes a confirmed order through the video, the request and the codes, and ends in the
 * transaction history. useOrderSteps does the sending, while this hook decides what precedes and
 * follows it. A crypto order is held at the video as long as the store says that it is due;
 * passVideo refreshes that state and then submits. Gold that needed codes passes through the
 * bullion sheet before the history opens.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import type { AddressInfo, SpotTransactionsParams } from '#/constants/routes';
import { useUser } from '#/data/person/user';
import { showNoReply } from '#/data/requests/outcome';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import { getState } from '#/state/access';
import { AccountSelectors } from '#/state/account';
import { useAppDispatch } from '#/state/hooks';
import { UserActions } from '#/state/userActions';
import { AppUtils } from '#/utils/appUtils';
import { cleanAddress } from '#/utils/copiedText';
import { useOrderSteps } from './useOrderSteps';
import { useWithdrawContext } from './WithdrawProvider';
import { requestWithdraw, WHOLE_ADDRESS_BOOK } from './withdrawData';
import type { WithdrawOrder } from './withdrawOrder';

/** Before the first crypto withdrawal, the user has to watch a video. */
const hasVideoToSee = ({ type }: WithdrawOrder) =>
  type === 'crypto' && Boolean(AccountSelectors.betaService(getState())?.doneWithdrawAfterDeposit);

/**
 * Leaves out the memo key altogether if the order has none.
 */
const addressInfoOf = (order: WithdrawOrder): AddressInfo => ({
  address: order.address,
  currency: order.currency.currencyId,
  network: { name: order.network.name, typeId: order.network.typeId },
  ...(order.memo && { memo: order.memo }),
});

/**
 * Until the address book has loaded, every address counts as not saved. The saved side is cleaned
 * before comparing, so the given address must be clean already.
 */
const useIsSavedAddress = (enabled: boolean) => {
  const { data } = useQuery({ ...WHOLE_ADDRESS_BOOK, enabled });
  return (address: string) =>
    Boolean(data?.data?.some((saved) => cleanAddress(saved.address) === address));
};

/** The steps after the confirmation: video, request and codes. Then the history opens. */
export const useWithdrawal = () => {
  const { order, confirmModalIsOpen, onCloseConfirmModal, keepForm } = useWithdrawContext();
  const { navigate } = useAppNavigation();
  const dispatch = useAppDispatch();
  const { user } = useUser();
  const isSavedAddress = useIsSavedAddress(confirmModalIsOpen && order?.type !== 'rial');
  const coolDown = usePostRequest({
    service: WithdrawChapar.setFirstCryptoWithdraw,
  });
  const video = useOpenClose();
  const bullion = useOpenClose();

  const leave = (rest?: Pick<SpotTransactionsParams, 'addressInfo' | 'soughtWithdraws'>) => {
    onCloseConfirmModal();
    navigate('TRANSACTIONS_SPOT', {
      tab: 'withdraw',
      currencyVariant: order?.type === 'rial' ? 'rial' : 'cryptocurrency',
      ...rest,
    });
  };

  const { submit, isAskedBefore, unfinishedIds, codes } = useOrderSteps({
    order,
    request: requestWithdraw,
    onSent: (sent, withCodes) => {
      if (withCodes && sent.type === 'gold') {
        onCloseConfirmModal();
        bullion.onOpen();
        return;
      }
      AppUtils.showSnackbar({ variant: 'success', messageKey: 'messages.withdrawSuccess' });
      // Hands the address to the history only for crypto that needed codes and whose address isn't
      // found in the address book.
      const isNew = withCodes && sent.type === 'crypto' && !isSavedAddress(sent.address);
      leave(isNew ? { addressInfo: addressInfoOf(sent) } : undefined);
    },
    onCanceled: onCloseConfirmModal,
  });

  const wasVideoSeen = useRef(false);
  const passVideo = () =>
    AppUtils.withOverlay(async () => {
      wasVideoSeen.current = true;
      const { success, noReply } = await coolDown.onSendPostRequest();
      // Also after an error: the server may have recorded an earlier request.
      if (user && noReply !== 'unsent') {
        // Awaited, because hasVideoToSee reads the store directly afterwards. With the old state
        // it would hold the order back although the server has recorded the video.
        await dispatch(UserActions.getBetaServiceAction.afterChange(user.sId));
      }
      if (success && order) {
        if (hasVideoToSee(order)) showNoReply();
        else await submit();
      }
      video.onClose();
    });

  return {
    order,
    isAskedBefore,
    codes,
    submit: () => {
      // Without an order, submit does nothing, so that case needs no check of its own.
      if (!order || !hasVideoToSee(order)) void submit();
      // The user has watched the video, but the server hasn't recorded it yet.
      else if (wasVideoSeen.current) void passVideo();
      else video.onOpen();
    },
    seeHistory: () => {
      keepForm();
      leave({ soughtWithdraws: unfinishedIds() });
    },
    video: { open: video.open, onClose: passVideo },
    bullion: {
      open: bullion.open,
      // Makes up for the leave that onSent skipped for gold with codes.
      onClose: () => {
        bullion.onClose();
        leave();
      },
    },
  };
};
