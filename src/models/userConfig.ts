import type { UserConfigRecord } from '#/services/core/types';
import { addComma } from '#/utils/numberUtils';

/** The user's minimum order totals. Balances up to the minimum order in rials count as small. */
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
