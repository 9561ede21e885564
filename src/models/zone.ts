import type { ZoneRecord } from '#/services/core/types';
import { TextLang } from './textLang';

/** A group of markets, defined by the server. */
export class Zone {
  readonly id: number;
  readonly name: TextLang;
  /** Pair ids. */
  readonly pairs: number[];
  readonly topPair: number;

  constructor({ id, name, pairs, topPair }: ZoneRecord) {
    this.id = id;
    this.name = new TextLang(name);
    this.pairs = pairs;
    this.topPair = topPair;
  }
}
