import { type BilingualText, textBasedOnLang } from '#/utils/languageUtils';

/** Stands where the server has left a side out. */
export const EMPTY_SIDE = '-';

/** A text in both languages. */
export class TextLang {
  readonly en: string;
  readonly fa: string;

  constructor({ en, fa }: BilingualText = {}) {
    this.en = en ?? EMPTY_SIDE;
    this.fa = fa ?? EMPTY_SIDE;
  }

  get text(): string {
    return textBasedOnLang(this);
  }
}
