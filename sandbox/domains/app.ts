/*
 * Answers the requests that need no user: a ping, the settings of the banner and the modal, and
 * the caller's location. The replies are fixed except for the banner link.
 */
import type { FastifyInstance } from 'fastify';
import { ok } from '../envelope';
import { CONTENT, LOCATION, MAIN } from '../paths';

export default function register(app: FastifyInstance) {
  app.get(`${MAIN}/ping`, async () => ok());

  app.get(`${CONTENT}/app-banners/init`, async ({ headers }) =>
    ok({
      banner_enable: true,
      banner_version: 1,
      banner_internal_link: '',
      banner_twa_link: `http://${headers.host}/blog/sandbox`,
      banner_title: 'صرافی آزمایشی · Sandbox exchange',
      modal_enable: false,
      modal_version: 1,
      modal_internal_link: '',
      modal_twa_link: '',
      modal_image: '',
      modal_title: '',
    }),
  );

  // Stands for a third-party service, whose responses have no envelope.
  app.get(LOCATION, async () => ({ ip: '127.0.0.1', country: 'IR' }));
}
