import { useState } from 'react';
import { useUnfinishedWithdraws } from '#/data/money/unfinishedWithdraws';
import { useUser } from '#/data/person/user';
import { useService } from '#/data/requests/useServiceRunner';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { Withdraw } from '#/models/transaction';
import type { ChaparResult } from '#/services/chapar/types';
import { FundChapar } from '#/services/fund/fundChapar';
import { AppUtils } from '#/utils/appUtils';
import { useOneAtATime } from '#/utils/secondTap';
import {
  readRequestAnswer,
  useRefreshAfterWithdraw,
  type WithdrawRequestAnswer,
} from './withdrawData';
import { type MoneyOrder, targetOf } from './withdrawOrder';

type OrderStepsOptions<Order extends MoneyOrder> = {
  /** What stands for confirmation. */
  order: Order | null;
  request: (order: Order) => Promise<ChaparResult<WithdrawRequestAnswer>>;
  /** The money is on its way; some of it needs no codes. */
  onSent: (order: Order, withCodes: boolean) => void;
  onCanceled: () => void;
};

type Asked<Order> = Pick<WithdrawRequestAnswer, 'withdrawId' | 'phone'> & {
  order: Order;
  /** In milliseconds. */
  codeGoodUntil?: number;
};

const secondsUntil = (time = 0) => Math.max(0, Math.ceil((time - Date.now()) / 1000));

/**
 * One confirmed order is one withdrawal: confirmed again, it goes on with its codes, and as long as
 * nobody knows whether it was taken on it is not sent a second time.
 */
export const useOrderSteps = <Order extends MoneyOrder>({
  order,
  request,
  onSent,
  onCanceled,
}: OrderStepsOptions<Order>) => {
  const service = useService({
    operation: 'requestWithdrawService',
    serviceFn: async (confirmed: Order) => readRequestAnswer(await request(confirmed)),
  });
  const history = useService({ serviceFn: FundChapar.getWithdraws });
  const refreshAfterWithdraw = useRefreshAfterWithdraw();
  const { user } = useUser();
  const unfinished = useUnfinishedWithdraws();
  const [isSending, setIsSending] = useState(false);
  /** What the codes are for; it stays while their sheet slides away. */
  const [asked, setAsked] = useState<Asked<Order> | null>(null);
  const codes = useOpenClose();

  const ask = (next: Asked<Order>) => {
    setAsked(next);
    codes.onOpen();
  };

  const send = async (confirmed: Order) => {
    const target = targetOf(confirmed);
    // Whoever starts the app anew before the answer comes can't know either.
    unfinished.keep(target, { isInDoubt: true });
    const { data, mayBeDone } = await service.request(confirmed);
    // A look at the history meanwhile, in another tab, came too early to end the doubt.
    if (mayBeDone) unfinished.keep(target, { isInDoubt: true });
    else unfinished.end(target);
    if (!data) return;
    refreshAfterWithdraw(confirmed.currency.currencyId);
    const { smsVerification, withdrawId, phone, expireTime } = data;
    if (smsVerification) {
      const codeGoodUntil = Date.now() + expireTime * 1000;
      unfinished.keep(target, { withdrawId, codeGoodUntil });
      ask({ withdrawId, phone, codeGoodUntil, order: confirmed });
    } else {
      onSent(confirmed, false);
    }
  };

  /** It may have been confirmed or cancelled on another device, or have waited for too long. */
  const waitsNoLonger = async (withdrawId: number, { currency }: Order) => {
    const { data } = await history.request({ currencyId: currency.currencyId });
    return data?.dataList.every((one) => one.id !== withdrawId || !new Withdraw(one).isExecuting());
  };

  const submit = useOneAtATime(async () => {
    if (!order) return;
    const target = targetOf(order);
    const { isInDoubt, withdrawId, codeGoodUntil } = unfinished.find(target) ?? {};
    if (isInDoubt) return;
    if (withdrawId) {
      // Codes would be refused for ever then, and only its owner knows whether another one is wanted.
      if (await waitsNoLonger(withdrawId, order)) {
        unfinished.keep(target, { isInDoubt: true });
        AppUtils.showSnackbar({
          variant: 'warning',
          nsKey: 'WITHDRAW',
          messageKey: 'outcomeUnknown',
        });
      } else {
        ask({ withdrawId, phone: '', codeGoodUntil, order });
      }
      return;
    }
    setIsSending(true);
    await send(order);
    setIsSending(false);
  });

  const finish = (then: (finished: Order) => void) => () => {
    if (!asked) return;
    refreshAfterWithdraw(asked.order.currency.currencyId);
    unfinished.end(targetOf(asked.order));
    codes.onClose();
    then(asked.order);
  };

  return {
    submit,
    isUnanswered:
      !isSending && order !== null && Boolean(unfinished.find(targetOf(order))?.isInDoubt),
    /** For the sheet that asks for the codes. */
    codes: asked && {
      open: codes.open,
      withdrawId: asked.withdrawId,
      phone: asked.phone || user?.cellNumber,
      initialTimer: secondsUntil(asked.codeGoodUntil),
      onVerify: finish((sent) => onSent(sent, true)),
      onCancel: finish(onCanceled),
      onUnanswered: () => {
        const { order: doubtful, withdrawId, codeGoodUntil } = asked;
        unfinished.keep(targetOf(doubtful), { withdrawId, codeGoodUntil, isInDoubt: true });
        codes.onClose();
      },
      onClose: codes.onClose,
    },
  };
};
