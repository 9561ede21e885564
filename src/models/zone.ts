import type { ZoneRecord } from '#/services/core/types';
import { TextLang } from './textLang';

/** A group of markets that the exchange has put together. */
export class Zone {
  readonly id: number;
  readonly name: TextLang;
  /** Ids of its markets. */
  readonly pairs: number[];
  readonly topPair: number;

  constructor({ id, name, pairs, topPair }: ZoneRecord) {
    this.id = id;
    this.name = new TextLang(name);
    this.pairs = pairs;
    this.topPair = topPair;
  }
}
