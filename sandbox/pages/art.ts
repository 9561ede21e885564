import type { FastifyInstance } from 'fastify';
import { CURRENCIES } from '../dictionary';
import { fields } from '../envelope';

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The same name always gets the same colour. */
const hue = (name: string) =>
  [...name].reduce((sum, sign) => sum * 31 + sign.charCodeAt(0), 7) % 360;

const mark = (letters: string, color: string) => {
  const size = [0, 30, 23, 18, 14, 12][Math.min(letters.length, 5)];
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">
<defs><linearGradient id="a" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#fff" stop-opacity=".28"/><stop offset="1" stop-color="#000" stop-opacity=".16"/></linearGradient></defs>
<circle cx="32" cy="32" r="32" fill="${color}"/><circle cx="32" cy="32" r="32" fill="url(#a)"/>
<circle cx="32" cy="32" r="26.5" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="1.5"/>
<text x="32" y="33" fill="#fff" font-family="Vazirmatn,Mulish,system-ui,sans-serif" font-weight="800" font-size="${size}" text-anchor="middle" dominant-baseline="central">${escapeHtml(letters)}</text></svg>`;
};

const scene = (name: string) => {
  const first = hue(name);
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 160" preserveAspectRatio="xMidYMid slice">
<defs><linearGradient id="a" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="hsl(${first} 62% 46%)"/><stop offset="1" stop-color="hsl(${(first + 50) % 360} 66% 30%)"/></linearGradient></defs>
<rect width="360" height="160" fill="url(#a)"/><g fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"><path d="M20 118l52-30 44 18 58-52 46 26 62-50 58 22"/></g>
<g fill="#fff" fill-opacity=".12"><circle cx="316" cy="132" r="64"/><circle cx="40" cy="18" r="42"/></g></svg>`;
};

/** Pictures of the public hosts, drawn when asked for: coin marks, bank marks and scenes. */
export const registerArt = (app: FastifyInstance) => {
  const bySymbol = new Map([...CURRENCIES.values()].map((one) => [one.symbol, one]));
  const send = (svg: string) => ({
    headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' },
    svg,
  });

  app.get('/public/currencies/logo/:file', async (request, reply) => {
    const symbol = fields(request.params)
      .text('file')
      .replace(/\.\w+$/, '')
      .toUpperCase();
    const color = bySymbol.get(symbol)?.color;
    const { headers, svg } = send(mark(symbol.slice(0, 4), color ? `#${color}` : '#8892a0'));
    return reply.headers(headers).send(svg);
  });

  app.get('/statics/app/v1/images/*', async (request, reply) => {
    const name = fields(request.params)
      .text('*')
      .replace(/\.\w+$/, '');
    const letter = name.split('/').at(-1)?.slice(0, 1).toUpperCase() ?? '';
    const isMark = /^(banks|quick-actions|dl-ga)\//.test(name);
    const { headers, svg } = send(isMark ? mark(letter, `hsl(${hue(name)} 55% 45%)`) : scene(name));
    return reply.headers(headers).send(svg);
  });
};
