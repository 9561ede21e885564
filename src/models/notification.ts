/*
 * Prepares a notification record for display. The constructor replaces absent optional fields, so
 * the text methods can read their `TextLang` fields without null checks. The creation time stays
 * in seconds and is converted only when it is formatted.
 */
import type { NotificationRecord } from '#/services/user/notifications';
import { formatDate } from '#/utils/dateUtils';
import { appIsEn } from '#/utils/languageUtils';
import { TextLang } from './textLang';

/**
 * Replaces a missing `plainText` or `linkTitle`, so that `TextLang` receives an object with both
 * languages.
 */
const NO_TEXT = { en: '', fa: '' };

/** A message from the exchange to the user. */
export class Notification {
  readonly id: number;
  readonly isSeen: boolean;
  readonly title: TextLang;
  /** The short text; `plainText` is the full one. */
  readonly text: TextLang;
  readonly plainText: TextLang;
  readonly linkTitle: TextLang;
  readonly pwaLink: string;
  /** In seconds. */
  readonly createdAt: number;
  readonly detail: NotificationRecord['detail'];

  constructor(message: NotificationRecord) {
    this.id = message.id;
    this.isSeen = message.isSeen;
    this.title = new TextLang(message.title);
    this.text = new TextLang(message.text);
    this.plainText = new TextLang(message.plainText ?? NO_TEXT);
    this.linkTitle = new TextLang(message.linkTitle ?? NO_TEXT);
    this.pwaLink = message.pwaLink ?? '';
    this.createdAt = message.createdAt;
    this.detail = message.detail;
  }

  date(): string {
    // The factor 1000 turns seconds into milliseconds; a time of 0 gives an empty text instead of
    // a date in 1970.
    return this.createdAt ? formatDate(this.createdAt * 1000, 'YYYY/MM/DD - HH:mm') : '';
  }

  titleStr(): string {
    return this.title.text;
  }

  textStr(): string {
    return this.text.text;
  }

  plainTextStr(): string {
    return this.plainText.text;
  }

  detailsStr(): { key: string; value: string }[] {
    // The language is read on each call, and a missing detail or translation gives an empty list.
    const details = this.detail?.[appIsEn() ? 'en' : 'fa'] ?? {};
    return Object.entries(details).map(([key, value]) => ({ key, value }));
  }
}
