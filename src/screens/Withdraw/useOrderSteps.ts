import { useOneAtATime } from '#/data/requests/useOneAtATime';
import { useService } from '#/data/requests/useServiceRunner';
import { useOpenClose } from '#/data/ui/useOpenClose';
import type { ChaparResult } from '#/services/chapar/types';
import type { UnfinishedOrders } from './unfinishedOrders';
import {
  readRequestAnswer,
  useRefreshAfterWithdraw,
  type WithdrawRequestAnswer,
} from './withdrawData';
import type { MoneyOrder } from './withdrawOrder';

type OrderStepsOptions<Order extends MoneyOrder> = {
  /** What stands for confirmation. */
  order: Order | null;
  unfinished: UnfinishedOrders<Order>;
  request: (order: Order) => Promise<ChaparResult<WithdrawRequestAnswer>>;
  /** The money is on its way; some of it needs no codes. */
  onSent: (order: Order, withCodes: boolean) => void;
  /** `onSent` stands in where it is absent. */
  onCanceled?: () => void;
};

/**
 * One confirmed order is one withdrawal: confirmed again, it goes on with its codes, and as long as
 * nobody knows whether it was taken on it is not sent a second time.
 */
export const useOrderSteps = <Order extends MoneyOrder>({
  order,
  unfinished,
  request,
  onSent,
  onCanceled,
}: OrderStepsOptions<Order>) => {
  const service = useService({
    serviceFn: async (confirmed: Order) => readRequestAnswer(await request(confirmed)),
  });
  const refreshAfterWithdraw = useRefreshAfterWithdraw();
  const codes = useOpenClose();
  const { pending, setPending, setUnanswered, isPending, isUnanswered } = unfinished;

  const send = async (confirmed: Order) => {
    const { data, mayBeDone } = await service.request(confirmed);
    if (mayBeDone) setUnanswered(confirmed);
    if (!data) return;
    refreshAfterWithdraw(confirmed.currency.currencyId);
    if (data.smsVerification) {
      setPending({ ...data, order: confirmed });
      codes.onOpen();
    } else {
      onSent(confirmed, false);
    }
  };

  const submit = useOneAtATime(async () => {
    if (!order) return;
    if (isPending(order)) codes.onOpen();
    else await send(order);
  });

  const finish = (then: () => void) => () => {
    if (pending) refreshAfterWithdraw(pending.order.currency.currencyId);
    setPending((current) => current && { ...current, isOver: true });
    codes.onClose();
    then();
  };

  return {
    submit,
    isUnanswered: isUnanswered(order),
    /** For the sheet that asks for the codes. */
    codes: pending && {
      open: codes.open,
      withdrawId: pending.withdrawId,
      phone: pending.phone,
      initialTimer: pending.expireTime,
      onVerify: finish(() => onSent(pending.order, true)),
      onCancel: onCanceled && finish(onCanceled),
      onUnanswered: () => {
        setUnanswered(pending.order);
        codes.onClose();
      },
      onClose: codes.onClose,
    },
  };
};
