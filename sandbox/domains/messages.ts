/*
 * Gives each user an inbox of sample messages and keeps track of which ones have been seen and
 * which devices are registered for push. An inbox is built on first access and stored in the
 * sandbox state; later requests get the same array, so marking a message changes the stored object
 * directly. Registered devices are kept separately, by id.
 */
import type { FastifyInstance } from 'fastify';
import type { Bilingual } from '../dictionary';
import { auth, fields, ok, page, refuse } from '../envelope';
import { MAIN } from '../paths';
import type { Person } from '../people';
import { domainState, nextId, type State } from '../state';

/**
 * `createdAt` is in milliseconds here and converted to seconds when sent. `detail` holds label and
 * value pairs for each language, or null when a message has none.
 */
type Message = {
  id: number;
  title: Bilingual;
  text: Bilingual;
  full: Bilingual;
  detail: Record<'en' | 'fa', Record<string, string>> | null;
  isSeen: boolean;
  createdAt: number;
};

const HOUR = 60 * 60 * 1000;

const TEXTS: [title: Bilingual, text: Bilingual, detail?: Message['detail']][] = [
  [
    { en: 'New sign-in', fa: 'ورود تازه به حساب' },
    { en: 'Somebody signed in to your account.', fa: 'ورودی تازه به حساب شما ثبت شد.' },
    { en: { Device: 'Browser', IP: '127.0.0.1' }, fa: { دستگاه: 'مرورگر', آی‌پی: '127.0.0.1' } },
  ],
  [
    { en: 'New markets', fa: 'بازارهای تازه' },
    { en: 'New coins can be traded now.', fa: 'رمزارزهای تازه‌ای برای معامله اضافه شدند.' },
  ],
  [
    { en: 'Keep your account safe', fa: 'امنیت حساب شما' },
    { en: 'Switch on the authenticator.', fa: 'تایید دومرحله‌ای را روشن کنید.' },
  ],
];

/** Enough messages for a second page. */
const COUNT = 36;

/**
 * Returns the stored array itself, not a copy. The routes rely on this: they set `isSeen` on its
 * elements and save nothing afterwards.
 */
const messagesOf = (state: State, person: Person): Message[] => {
  const all = domainState(state, 'messages', () => new Map<number, Message[]>());
  const known = all.get(person.id);
  if (known) return known;
  const messages = Array.from({ length: COUNT }, (_, i): Message => {
    // Cycles through the texts, so message 3 repeats the first one. Entries without a third
    // element get a null `detail`.
    const [title, text, detail = null] = TEXTS[i % TEXTS.length];
    // The first four messages start unread. Ages grow with the square of the index, 1, 2, 5 and 10
    // hours up to 1226 for the last, so the list runs from newest to oldest and spans several
    // weeks.
    return {
      id: nextId(state),
      title,
      text,
      full: text,
      detail,
      isSeen: i > 3,
      createdAt: Date.now() - (i * i + 1) * HOUR,
    };
  });
  all.set(person.id, messages);
  return messages;
};

const messageToWire = (message: Message) => ({
  id: message.id,
  title: message.title,
  text: message.text,
  plain_text: message.full,
  pwa_link: '',
  link_title: null,
  is_seen: message.isSeen,
  created_at: Math.floor(message.createdAt / 1000),
  detail: message.detail,
});

export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;

  app.get(`${MAIN}/user/message`, async (request) => {
    // Only the exact text "0" narrows the list to unread messages; any other value, or none,
    // returns them all.
    const isUnread = fields(request.query).optionalText('is_seen') === '0';
    const messages = messagesOf(state, auth(request));
    return page(
      isUnread ? messages.filter((one) => !one.isSeen) : messages,
      request.query,
      messageToWire,
    );
  });
  app.post(`${MAIN}/user/message/seen`, async (request) => {
    const body = fields(request.body);
    const id = body.number('message_id');
    const message = messagesOf(state, auth(request)).find((one) => one.id === id);
    if (!message) throw refuse({ en: 'There is no such message', fa: 'این پیام وجود ندارد' });
    // Stores the flag as sent, so a message can also be turned back to unread.
    message.isSeen = body.flag('is_seen');
    return ok();
  });
  app.get(`${MAIN}/user/message/read/all`, async (request) => {
    for (const message of messagesOf(state, auth(request))) message.isSeen = true;
    return ok();
  });
  app.get(`${MAIN}/user/message/category/unread`, async (request) => {
    const unread = messagesOf(state, auth(request)).filter((one) => !one.isSeen);
    // All messages count towards a single category, which is still listed when its count is zero.
    return ok([{ id: 1, name: 'general', count: unread.length }]);
  });

  // Devices registered for push messages
  const devices = () => domainState(state, 'pushTokens', () => new Map<number, number>());
  app.post(`${MAIN}/user/message/settings/push-tokens`, async (request) => {
    const person = auth(request);
    // The token is read but not kept; only the new id and its owner are stored. Registering the
    // same token twice therefore gives two ids.
    fields(request.body).text('token');
    const id = nextId(state);
    devices().set(id, person.id);
    return ok({ id });
  });
  app.delete(`${MAIN}/user/message/settings/push-tokens/:id`, async (request) => {
    const person = auth(request);
    const id = fields(request.params).number('id');
    // An unknown id yields undefined, which matches no person, so it is refused in the same way as
    // a device that belongs to someone else.
    if (devices().get(id) !== person.id) {
      throw refuse({ en: 'There is no such device', fa: 'این دستگاه ثبت نشده است' });
    }
    devices().delete(id);
    return ok();
  });
}
