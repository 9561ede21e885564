import { useLayoutEffect, useState } from 'react';
import {
  endUnfinished,
  findUnfinished,
  keepUnfinished,
  type UnfinishedWithdraw,
} from '#/data/money/unfinishedWithdraws';
import { useUser } from '#/data/person/user';
import { useService } from '#/data/requests/useServiceRunner';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { Withdraw } from '#/models/transaction';
import type { ChaparResult } from '#/services/chapar/types';
import { FundChapar } from '#/services/fund/fundChapar';
import { dispatch, getState } from '#/state/access';
import { UserActions } from '#/state/userActions';
import { useOneAtATime } from '#/utils/secondTap';
import {
  readRequestAnswer,
  useRefreshAfterWithdraw,
  type WithdrawRequestAnswer,
} from './withdrawData';
import { digestOf, type MoneyOrder } from './withdrawOrder';

type OrderStepsOptions<Order extends MoneyOrder> = {
  /** What stands for confirmation; a new one each time that its sheet opens. */
  order: Order | null;
  request: (order: Order) => Promise<ChaparResult<WithdrawRequestAnswer>>;
  /** The money is on its way; some of it needs no codes. */
  onSent: (order: Order, withCodes: boolean) => void;
  /** The sheet has something to say, and has to be open for it. */
  onAskedBefore?: () => void;
  onCanceled: () => void;
};

type Asked<Order> = Partial<Pick<WithdrawRequestAnswer, 'phone' | 'expireTime'>> & {
  order: Order;
  unfinished: UnfinishedWithdraw;
};

/** The number under which they all wait for codes, if there is one. */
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
 * One confirmed order is one withdrawal: confirmed again, it goes on with its codes, and as long as
 * nobody knows what has become of it, it is not sent a second time.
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
  const refreshAfterWithdraw = useRefreshAfterWithdraw();
  const { user } = useUser();
  /** The order whose sheet says that it may have been made; it goes on saying so until it is closed. */
  const [askedBefore, setAskedBefore] = useState<Order | null>(null);
  /** What the codes are for; it stays while their sheet slides away. */
  const [asked, setAsked] = useState<Asked<Order> | null>(null);
  const codes = useOpenClose();

  useLayoutEffect(() => {
    const unfinished = order ? findUnfinished(digestOf(order)) : [];
    if (unfinished.length > 0 && !waitingNumber(unfinished)) setAskedBefore(order);
  }, [order]);

  const tell = (of: Order) => {
    setAskedBefore(of);
    onAskedBefore?.();
  };

  const ask = (next: Asked<Order>) => {
    setAsked(next);
    codes.onOpen();
  };

  const send = async (confirmed: Order) => {
    // Whoever starts the app anew before the answer comes can't know either.
    const sent = keepUnfinished({ what: digestOf(confirmed) });
    const { data, mayBeDone } = await service.request(confirmed);
    if (data) refreshAfterWithdraw(confirmed.currency.currencyId);
    if (mayBeDone) {
      keepUnfinished(sent);
      tell(confirmed);
    } else if (data?.smsVerification) {
      const { withdrawId, phone, expireTime } = data;
      const unfinished = keepUnfinished({ ...sent, withdrawId });
      ask({ order: confirmed, unfinished, phone, expireTime });
    } else {
      endUnfinished(({ id }) => id === sent.id);
      if (data) onSent(confirmed, false);
    }
  };

  /** Unless the exchange says otherwise: codes would be refused for ever then. */
  const takesCodes = async (withdrawId: number, { currency }: Order) => {
    const { data } = await history.request({ currencyId: currency.currencyId });
    if (!data) return true;
    const record = data.dataList.find(({ id }) => id === withdrawId);
    return Boolean(record?.canBeCanceled && new Withdraw(record).isExecuting());
  };

  const submit = useOneAtATime(async () => {
    if (!order || !(getState().User.user?.sId || (await person.request()).success)) return;
    const unfinished = findUnfinished(digestOf(order));
    const [last] = unfinished;
    if (!last) {
      await send(order);
      return;
    }
    const withdrawId = waitingNumber(unfinished);
    if (withdrawId && (await takesCodes(withdrawId, order))) ask({ order, unfinished: last });
    else tell(order);
  });

  const finish = (then: (finished: Order) => void) => () => {
    if (!asked) return;
    refreshAfterWithdraw(asked.order.currency.currencyId);
    codes.onClose();
    then(asked.order);
  };

  return {
    submit,
    isAskedBefore: order !== null && askedBefore === order,
    /** The numbers of what the history is to tell about. */
    seek: () => (order ? findUnfinished(digestOf(order)).map(({ id }) => id) : []),
    /** For the sheet that asks for the codes. */
    codes: asked && {
      open: codes.open,
      withdrawId: asked.unfinished.withdrawId,
      phone: asked.phone || user?.cellNumber,
      initialTimer: asked.expireTime,
      onVerify: finish((sent) => onSent(sent, true)),
      onCancel: finish(onCanceled),
      onUnanswered: () => {
        keepUnfinished(asked.unfinished);
        tell(asked.order);
        codes.onClose();
      },
      onClose: codes.onClose,
    },
  };
};
