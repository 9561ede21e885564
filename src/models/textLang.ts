import { type BilingualText, textBasedOnLang } from '#/utils/languageUtils';

/** A text in both languages; a side that the server left out reads "-". */
export class TextLang {
  readonly en: string;
  readonly fa: string;

  constructor({ en, fa }: BilingualText = {}) {
    this.en = en ?? '-';
    this.fa = fa ?? '-';
  }

  get text(): string {
    return textBasedOnLang(this);
  }
}
