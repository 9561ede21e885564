import type { DepositRecord, WithdrawRecord } from '#/services/fund/types';
import { formatDate } from '#/utils/dateUtils';
import { addComma } from '#/utils/numberUtils';
import type { Currency } from './currency';
import { SearchingFunctions } from './currencyLookup';
import { TextLang } from './textLang';

type Shared = 'id' | 'address' | 'amount' | 'currencyId' | 'txid' | 'link' | 'createdAtMS';
type TransactionRecord = Pick<DepositRecord | WithdrawRecord, Shared>;

/** A deposit to the user's spot wallet or a withdrawal from it. */
export abstract class Transaction {
  readonly id: number;
  /** Destination address of the coins; for rials the bank card or account. */
  readonly address: string;
  readonly amount: number;
  readonly currencyId: number;
  /** Hash of the blockchain transaction; for rials the bank's tracking code. */
  readonly txid: string | null;
  readonly link: string | null;
  /** In seconds, despite its name. */
  readonly createdAtMS: number;
  abstract readonly type: 'deposit' | 'withdraw';

  constructor(record: TransactionRecord) {
    this.id = record.id;
    this.address = record.address;
    this.amount = record.amount;
    this.currencyId = record.currencyId;
    this.txid = record.txid;
    this.link = record.link;
    this.createdAtMS = record.createdAtMS;
  }

  /** Looked up on each read, because the dictionary may be loaded after the record. */
  get getCurrency(): Currency {
    return SearchingFunctions.findCurrencyById(this.currencyId);
  }

  currencyName(): string {
    const currency = this.getCurrency;
    const name = currency.nameText();
    return currency.isRial() ? name : `${name} (${currency.symbol.toUpperCase()})`;
  }

  amountStr(): string {
    return addComma(this.amount, { precision: this.getCurrency.precision });
  }

  createdAtNewStr(): string {
    return formatDate(this.createdAtMS * 1000, 'YYYY/MM/DD - HH:mm');
  }

  isSuccess(): boolean {
    return false;
  }

  isError(): boolean {
    return false;
  }

  protected getDefaultInterface() {
    const { address, amount, createdAtMS, currencyId, id, link, txid } = this;
    return { address, amount, createdAtMS, currencyId, id, link, txid };
  }
}

const CONFIRMED = 1;

export class Deposit extends Transaction {
  readonly type = 'deposit';
  readonly tag: DepositRecord['tag'];
  readonly confirm: DepositRecord['confirm'];
  readonly network: string;

  constructor(record: DepositRecord) {
    super(record);
    this.tag = record.tag;
    this.confirm = record.confirm;
    this.network = record.network;
  }

  override isSuccess(): boolean {
    return this.confirm === CONFIRMED;
  }

  /** Plain record for route parameters; `new Deposit(record)` restores the model. */
  getInterface(): DepositRecord {
    const { type, network, confirm, tag } = this;
    return { ...this.getDefaultInterface(), type, network, confirm, tag };
  }
}

/** Any other status id means that the withdrawal is in progress. */
const WITHDRAW_STATUS = { EXECUTING: 1, SUCCESS: 6, ERRORS: [7, 8] };

export class Withdraw extends Transaction {
  readonly type = 'withdraw';
  readonly hasTag: boolean;
  readonly verificationStatus: WithdrawRecord['verificationStatus'];
  readonly networkId: number;
  readonly networkName: string;
  readonly status: TextLang;
  readonly statusId: number;
  readonly canBeCanceled: boolean;
  readonly isCreated: boolean;
  readonly verifiable: boolean;
  readonly createdAt: string;

  constructor(record: WithdrawRecord) {
    super(record);
    this.hasTag = record.hasTag;
    this.verificationStatus = record.verificationStatus;
    this.networkId = record.networkId;
    this.networkName = record.networkName;
    this.status = new TextLang(record.status);
    this.statusId = record.statusId;
    this.canBeCanceled = record.canBeCanceled;
    this.isCreated = record.isCreated;
    this.verifiable = record.verifiable;
    this.createdAt = record.createdAt;
  }

  override isSuccess(): boolean {
    return this.statusId === WITHDRAW_STATUS.SUCCESS;
  }

  override isError(): boolean {
    return WITHDRAW_STATUS.ERRORS.includes(this.statusId);
  }

  /**
   * If `canBeCanceled` is true as well, the withdrawal is not executed yet: it waits for the user's
   * confirmation codes.
   */
  isExecuting(): boolean {
    return this.statusId === WITHDRAW_STATUS.EXECUTING;
  }

  /** Plain record for route parameters; `new Withdraw(record)` restores the model. */
  getInterface(): WithdrawRecord {
    const { type, hasTag, verificationStatus, networkId, networkName, statusId } = this;
    const { canBeCanceled, isCreated, verifiable, createdAt } = this;
    const { en, fa } = this.status;
    return {
      ...this.getDefaultInterface(),
      type,
      hasTag,
      verificationStatus,
      networkId,
      networkName,
      status: { en, fa },
      statusId,
      canBeCanceled,
      isCreated,
      verifiable,
      createdAt,
    };
  }
}
