import type { UserConfigRecord } from '#/services/core/types';
import { addComma } from '#/utils/numberUtils';

/** The user's minimum order totals. The minimum in rials is also the limit for small balances. */
export class UserConfig {
  readonly order: UserConfigRecord['order'];

  constructor({ order }: UserConfigRecord) {
    this.order = order;
  }

  /** In rials. */
  get smallFundsLimit() {
    return this.order.limitation.rial;
  }

  smallFundsLimitStr() {
    return addComma(this.smallFundsLimit);
  }
}
