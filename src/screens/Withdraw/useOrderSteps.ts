import { useLayoutEffect, useState } from 'react';
import {
  endUnfinished,
  findUnfinished,
  keepUnfinished,
  type UnfinishedWithdraw,
} from '#/data/money/unfinishedWithdraws';
import { useUser } from '#/data/person/user';
import { refetchMoney } from '#/data/requests/invalidate';
import { useService } from '#/data/requests/useService';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { Withdraw } from '#/models/transaction';
import type { ChaparResult } from '#/services/chapar/types';
import { FundChapar } from '#/services/fund/fundChapar';
import { dispatch, getState } from '#/state/access';
import { UserActions } from '#/state/userActions';
import { useOneAtATime } from '#/utils/secondTap';
import { readRequestAnswer, type WithdrawRequestAnswer } from './withdrawData';
import { digestOf, type MoneyOrder } from './withdrawOrder';

type OrderStepsOptions<Order extends MoneyOrder> = {
  /** The withdrawal to confirm: a new object each time that the user submits the form. */
  order: Order | null;
  request: (order: Order) => Promise<ChaparResult<WithdrawRequestAnswer>>;
  /** Called once the withdrawal is accepted: after its codes, if it needs any. */
  onSent: (order: Order, withCodes: boolean) => void;
  /**
   * Called when the sheet has to warn that the withdrawal may already have been made. Callers whose
   * sheet has closed must open it again.
   */
  onAskedBefore?: () => void;
  onCanceled: () => void;
};

type Asked<Order> = Partial<Pick<WithdrawRequestAnswer, 'phone' | 'expireTime'>> & {
  order: Order;
  unfinished: UnfinishedWithdraw;
};

/** The withdrawal's id, if all records wait for the codes of the same withdrawal. */
const waitingNumber = ([first, ...others]: UnfinishedWithdraw[]) =>
  others.every(({ withdrawId }) => withdrawId === first?.withdrawId)
    ? first?.withdrawId
    : undefined;

const askWhoItIs = async () => {
  const isKnown = () => Boolean(getState().User.user?.sId);
  if (!isKnown()) await dispatch(UserActions.getPersonalInfoAction());
  return { success: isKnown() };
};

/**
 * Sends a confirmed withdrawal. If an earlier request for the same withdrawal is unfinished, this
 * opens the sheet for its codes instead, or warns that the withdrawal may already have been made.
 */
export const useOrderSteps = <Order extends MoneyOrder>({
  order,
  request,
  onSent,
  onAskedBefore,
  onCanceled,
}: OrderStepsOptions<Order>) => {
  const service = useService({
    operation: 'requestWithdrawService',
    serviceFn: async (confirmed: Order) => readRequestAnswer(await request(confirmed)),
  });
  const history = useService({ serviceFn: FundChapar.getWithdraws });
  const person = useService({ serviceFn: askWhoItIs });
  const { user } = useUser();
  /** The order whose sheet warns that it may already have been made, until the sheet is closed. */
  const [askedBefore, setAskedBefore] = useState<Order | null>(null);
  /** The withdrawal that the codes are for. Kept during the closing animation of their sheet. */
  const [asked, setAsked] = useState<Asked<Order> | null>(null);
  const codes = useOpenClose();

  useLayoutEffect(() => {
    const unfinished = order ? findUnfinished(digestOf(order)) : [];
    if (unfinished.length > 0 && !waitingNumber(unfinished)) setAskedBefore(order);
  }, [order]);

  const warn = (of: Order) => {
    setAskedBefore(of);
    onAskedBefore?.();
  };

  const openCodes = (next: Asked<Order>) => {
    setAsked(next);
    codes.onOpen();
  };

  const send = async (confirmed: Order) => {
    // Saved before the request: if the app restarts before the response, the outcome is unknown.
    const sent = keepUnfinished({ what: digestOf(confirmed) });
    const { data, mayBeDone } = await service.request(confirmed);
    if (data) void refetchMoney();
    if (mayBeDone) {
      keepUnfinished(sent);
      warn(confirmed);
    } else if (data?.smsVerification) {
      const { withdrawId, phone, expireTime } = data;
      const unfinished = keepUnfinished({ ...sent, withdrawId });
      openCodes({ order: confirmed, unfinished, phone, expireTime });
    } else {
      endUnfinished(({ id }) => id === sent.id);
      if (data) onSent(confirmed, false);
    }
  };

  /** Without the history, the sheet for the codes opens: it can also cancel the withdrawal. */
  const lookUp = async (withdrawId: number, { currency }: Order) => {
    const { data } = await history.request({ currencyId: currency.currencyId });
    if (!data) return 'takesCodes';
    const record = data.dataList.find(({ id }) => id === withdrawId);
    const withdraw = record && new Withdraw(record);
    if (withdraw?.isError()) return 'failed';
    return withdraw?.canBeCanceled && withdraw.isExecuting() ? 'takesCodes' : 'unknown';
  };

  const sendOrResume = async (confirmed: Order): Promise<void> => {
    const unfinished = findUnfinished(digestOf(confirmed));
    const [last] = unfinished;
    if (!last) return send(confirmed);
    const withdrawId = waitingNumber(unfinished);
    const state = withdrawId ? await lookUp(withdrawId, confirmed) : 'unknown';
    if (state === 'failed') {
      endUnfinished((one) => one.withdrawId === withdrawId);
      // Reads the records again: another tab may have sent the withdrawal in the meantime.
      return sendOrResume(confirmed);
    }
    if (state === 'takesCodes') openCodes({ order: confirmed, unfinished: last });
    else warn(confirmed);
  };

  const submit = useOneAtATime(async () => {
    if (order && (getState().User.user?.sId || (await person.request()).success)) {
      await sendOrResume(order);
    }
  });

  const finish = (then: (finished: Order) => void) => () => {
    if (!asked) return;
    codes.onClose();
    then(asked.order);
  };

  return {
    submit,
    isAskedBefore: order !== null && askedBefore === order,
    /** Ids of the stored records, which end once the history page has loaded its list. */
    unfinishedIds: () => (order ? findUnfinished(digestOf(order)).map(({ id }) => id) : []),
    /** Props of the sheet that prompts for the codes. */
    codes: asked && {
      open: codes.open,
      withdrawId: asked.unfinished.withdrawId,
      phone: asked.phone || user?.cellNumber,
      initialTimer: asked.expireTime,
      onVerify: finish((sent) => onSent(sent, true)),
      onCancel: finish(onCanceled),
      onUnanswered: () => {
        keepUnfinished(asked.unfinished);
        warn(asked.order);
        codes.onClose();
      },
      onClose: codes.onClose,
    },
  };
};
