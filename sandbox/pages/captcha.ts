import type { FastifyInstance } from 'fastify';
import { captchaMode, giveCaptchaToken } from '../captcha';
import { toScript } from './layout';

/**
 * The script of the captcha widget. It reads its settings and the names of the page's callbacks
 * from the element with the class "arcaptcha"; `execute` starts the check.
 */
const widget = (settings: { mode: string; token: string }) => `(() => {
  const { mode, token } = ${toScript(settings)};
  const call = (name, value) => {
    const host = document.querySelector('.arcaptcha');
    const callback = host && window[host.getAttribute('data-' + name)];
    if (typeof callback === 'function') callback(value);
  };
  const isEnglish = () => document.querySelector('.arcaptcha').dataset.lang === 'en';
  const challenge = () => {
    const host = document.querySelector('.arcaptcha');
    const isDark = host.dataset.theme === 'dark';
    const button = document.createElement('button');
    button.textContent = isEnglish() ? 'I am not a robot' : 'من ربات نیستم';
    button.style.cssText = 'font:16px system-ui;padding:14px 22px;border-radius:12px;cursor:pointer;border:1px solid #8893;'
      + (isDark ? 'background:#1f242b;color:#eee' : 'background:#fff;color:#222');
    button.onclick = () => { button.remove(); call('callback', token); };
    host.replaceChildren(button);
    call('opened-callback', '');
  };
  window.arcaptcha = {
    execute() {
      if (mode === 'error') call('error-callback', isEnglish() ? 'The captcha does not answer. Please try again.' : 'کپچا پاسخ نمی‌دهد. لطفاً دوباره تلاش کنید.');
      else if (mode === 'challenge') challenge();
      else setTimeout(() => call('callback', token), 150);
    },
  };
  const ready = () => call('rendered-callback', '');
  if (document.readyState === 'loading') addEventListener('DOMContentLoaded', ready);
  else ready();
})();`;

export const registerCaptcha = (app: FastifyInstance) => {
  const { state } = app.sandbox;
  // Each script contains its own token, so the page needs no request to another origin.
  app.get('/captcha/widget.js', async (_request, reply) =>
    reply
      .headers({ 'content-type': 'text/javascript; charset=utf-8', 'cache-control': 'no-store' })
      .send(widget({ mode: captchaMode(state), token: giveCaptchaToken(state) })),
  );
};
