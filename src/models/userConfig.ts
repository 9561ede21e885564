import type { UserConfigRecord } from '#/services/core/types';
import { addComma } from '#/utils/numberUtils';

/** The user's order limits, which also say which balances count as small. */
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
