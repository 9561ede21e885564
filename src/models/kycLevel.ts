import type { KYCLevel as KYCLevelRecord } from '#/services/kyc/types';
import { TextLang } from './textLang';

/** Access rights and their translation keys, in display order. */
const ACCESS_NAMES = [
  ['cryptoDeposit', 'deposit'],
  ['cryptoWithdraw', 'withdraw'],
  ['rialDeposit', 'depositRial'],
  ['rialWithdraw', 'withdrawRial'],
] as const;

/** A level of identity verification and the features that it unlocks. */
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
