import type { FastifyInstance } from 'fastify';
import { registerArt } from './art';
import { registerBotPages } from './bots';
import { registerCaptcha } from './captcha';
import { registerChart } from './chart';
import { registerLibrary } from './library';
import { registerMedia } from './media';
import { registerPayment } from './payment';
import { registerWebApp } from './webApp';

/** Pages, images and files that the exchange serves to browsers, besides the app itself. */
export const registerPages = (app: FastifyInstance) => {
  registerArt(app);
  registerBotPages(app);
  registerCaptcha(app);
  registerChart(app);
  registerLibrary(app);
  registerMedia(app);
  registerPayment(app);
  registerWebApp(app);
};
