import { martingaleOperations } from './martingaleOperations';
import { rebalanceOperations } from './rebalanceOperations';
import { spotGridOperations } from './spotGridOperations';

export const BotChapar = {
  ...martingaleOperations,
  ...spotGridOperations,
  ...rebalanceOperations,
};
