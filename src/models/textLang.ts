import { type BilingualText, textBasedOnLang } from '#/utils/languageUtils';

/** Displayed when the server sends no text in a language. */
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
