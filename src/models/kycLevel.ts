import type { KYCLevel as KYCLevelRecord } from '#/services/kyc/types';
import { TextLang } from './textLang';

/** Text keys of what a level may open, in the order in which screens list them. */
const ACCESS_NAMES = [
  ['cryptoDeposit', 'deposit'],
  ['cryptoWithdraw', 'withdraw'],
  ['rialDeposit', 'depositRial'],
  ['rialWithdraw', 'withdrawRial'],
] as const;

/** A step of identity verification and what it opens. */
export class KYCLevel {
  readonly id: number;
  readonly accesses: KYCLevelRecord['accesses'];
  readonly title: TextLang;

  constructor({ id, accesses, title }: KYCLevelRecord) {
    this.id = id;
    this.accesses = accesses;
    this.title = new TextLang(title);
  }

  accessList() {
    return ACCESS_NAMES.filter(([access]) => this.accesses[access]).map(([, name]) => name);
  }
}
