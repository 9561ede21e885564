/*
 * Stands in for the web site's pages that the app opens: a catch-all for several roots that shows
 * who is signed in, the address and query that arrived, and messages sent to the page. `visitor`
 * finds the user by decrypting the cookie and looking up its session, `show` builds the HTML, and
 * `SCRIPT` handles messages and the back button in the browser.
 */
import { createDecipheriv } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { COOKIE_CIPHER } from '../../src/constants/sharedSettings';
import { fields } from '../envelope';
import type { Person } from '../people';
import { escapeHtml } from './art';
import { GO_BACK, htmlPage, lookOf } from './layout';

/**
 * CTR mode doesn't verify its input: text encrypted with another key decrypts to garbage without
 * an error, and `JSON.parse` in `visitor` then throws.
 */
const decipher = (hex: string): string => {
  const { key, counterBlock } = COOKIE_CIPHER;
  const cipher = createDecipheriv('aes-128-ctr', key, counterBlock);
  return Buffer.concat([cipher.update(Buffer.from(hex, 'hex')), cipher.final()]).toString('utf8');
};

/** The user whose session token is in the app's encrypted "token" cookie. */
export const visitor = (request: FastifyRequest): Person | undefined => {
  // The name must follow the start or a semicolon, so `a=1; token=7b` gives `7b`, while
  // `mytoken=7b` gives nothing.
  const hex = request.headers.cookie?.match(/(?:^|;\s*)token=([0-9a-f]+)/i)?.[1];
  if (!hex) return undefined;
  const { sessions, people } = request.server.sandbox.state;
  try {
    const session = sessions.get(fields(JSON.parse(decipher(hex))).text('token'));
    // An unknown session has no `personId`, which matches nobody, so the result is undefined as
    // for an ended one.
    return session?.endedAt ? undefined : people.find((one) => one.id === session?.personId);
  } catch {
    return undefined;
  }
};

/**
 * Matched by prefix, and the first match wins, so an entry that extends another must stand before
 * it.
 */
const TITLES: [path: string, en: string, fa: string][] = [
  ['/app/api-management', 'API management', 'مدیریت API'],
  ['/app/commissions', 'Commissions', 'کارمزدها'],
  ['/app/portfolio', 'Portfolio', 'پورتفو'],
  ['/app/wallet/spot/small-funds', 'Small balances', 'دارایی‌های خرد'],
  ['/app/staking', 'Staking', 'استیکینگ'],
  ['/app/authentication', 'Company verification', 'احراز هویت شرکت'],
  ['/dashboard/club', 'Club', 'باشگاه مشتریان'],
  ['/help', 'Help', 'راهنما'],
  ['/info/community', 'Official channels', 'کانال‌های رسمی'],
  ['/info/terms', 'Terms', 'قوانین و مقررات'],
  ['/info/security', 'Security', 'امنیت'],
  ['/info/commissions', 'Commissions', 'کارمزدها'],
  ['/info/referral', 'Referral', 'دعوت از دوستان'],
  ['/blog', 'Blog', 'بلاگ'],
  ['/chat', 'Support', 'پشتیبانی'],
  ['/store', 'App store', 'فروشگاه برنامه'],
];

const WORDS = {
  en: {
    who: 'Signed in as',
    nobody: 'Nobody is signed in',
    address: 'This page',
    note: 'This page belongs to the exchange’s web site. The sandbox shows what reaches it.',
    messages: 'Messages from the app',
    back: 'Back to the app',
    send: 'Send this section',
  },
  fa: {
    who: 'واردشده با نام',
    nobody: 'کسی وارد نشده است',
    address: 'این صفحه',
    note: 'این صفحه بخشی از وب‌سایت صرافی است. نسخهٔ آزمایشی فقط آنچه را به آن می‌رسد نشان می‌دهد.',
    messages: 'پیام‌های برنامه',
    back: 'بازگشت به برنامه',
    send: 'ارسال این بخش',
  },
};

/**
 * Must come after the elements with the ids `messages` and `back`, as it looks them up at once.
 * `bridge` is the React Native web view's object or, in a frame, a wrapper around the parent
 * window; in a plain tab it is false and the back button stays hidden.
 */
const SCRIPT = `<script>
const list = document.getElementById('messages');
addEventListener('message', ({ data, origin }) => {
  if (origin !== location.origin || !data || !data.type) return;
  const item = document.createElement('code');
  item.textContent = JSON.stringify(data);
  list.append(item);
  list.hidden = false;
  if (data.type === 'navigateBack') ${GO_BACK}
});
const bridge = window.ReactNativeWebView ?? (parent !== window && { postMessage: (text) => parent.postMessage(text, location.origin) });
const back = document.getElementById('back');
// The pages of the web app are left by the bar above them.
back.hidden = !bridge || new URLSearchParams(location.search).has('rn');
back.onclick = () => bridge.postMessage('goBack');
</script>`;

export const registerWebApp = (app: FastifyInstance) => {
  const show = async (request: FastifyRequest) => {
    const look = lookOf(request);
    const words = WORDS[look.language];
    const [path, query = ''] = request.url.split('?');
    const found = TITLES.find(([start]) => path.startsWith(start));
    // `/app/staking/x` is titled Staking; a path without an entry, such as `/products/a`, is its
    // own title.
    const title = found?.[look.language === 'en' ? 1 : 2] ?? path;
    const person = visitor(request);
    // Escapes both parts, since query names and values come from the URL.
    const row = (name: string, value: string) =>
      `<p class="row"><span class="soft">${escapeHtml(name)}</span><b dir="auto">${escapeHtml(value)}</b></p>`;
    const form = path.startsWith('/app/authentication/legal/')
      ? `<form method="post"><button>${words.send}</button></form>`
      : '';
    const pairs = [...new URLSearchParams(query)].map(([name, value]) => row(name, value));
    return htmlPage(
      look,
      title,
      `<main><h1>${escapeHtml(title)}</h1>
<section class="card" id="visitor">${person ? row(words.who, `${person.name || person.cellNumber || person.email} (${person.sId})`) : words.nobody}</section>
<section class="card">${row(words.address, path)}${pairs.join('')}</section>${form}
<section class="card" id="messages" hidden><p class="soft">${words.messages}</p></section>
<p class="soft">${words.note}</p><button id="back" class="plain">${words.back}</button></main>${SCRIPT}`,
    );
  };
  const roots = [
    'app',
    'dashboard',
    'help',
    'info',
    'products',
    'sell-and-buy',
    'store',
    'chat',
    'feature',
    'blog',
  ];
  for (const path of roots.flatMap((root) => [`/${root}`, `/${root}/*`])) {
    app.get(path, async (request, reply) => {
      const html = await show(request);
      return reply.type('text/html; charset=utf-8').send(html);
    });
  }
};
