/*
 * Answers the app's update checks from a single offer in the sandbox state. Both GET routes read
 * the offer at request time, so an offer posted to the sandbox route shows in the next check.
 */
import type { FastifyInstance } from 'fastify';
import { ok } from '../envelope';
import { CODE_PUSH } from '../paths';
import { domainState } from '../state';
import { signMeta } from '../updateKey';

type Offer = Record<string, unknown>;

const NOTHING_NEW: Offer = { type: '', latest_js_version: 1, latest_native_version: '3.4.0' };

/** Reports no update until `POST /sandbox/update` offers one. */
export default function register(app: FastifyInstance) {
  const { state } = app.sandbox;
  const shown = () => domainState(state, 'update', () => ({ offer: NOTHING_NEW }));

  app.get(`${CODE_PUSH}/check-update`, async () => {
    const { offer } = shown();
    // The signature is made from this object, and meta stands after the spread below, so a posted
    // offer cannot replace the signed part.
    const meta = {
      created_at: '2025-01-01T00:00:00Z',
      version_code: 1,
      bundle_url: offer.bundle_url,
      download_url: offer.download_url,
      latest_js_version: offer.latest_js_version,
      latest_native_version: offer.latest_native_version,
    };
    return ok({ changelogs: [], ...offer, meta, meta_signature: signMeta(meta) });
  });

  app.get(`${CODE_PUSH}/version`, async () => ok({ version: shown().offer.latest_js_version }));

  app.post('/sandbox/update', async (request) => {
    // Merges with the defaults and not with the previous offer, so an empty body withdraws an
    // earlier offer.
    shown().offer = { ...NOTHING_NEW, ...(request.body as Offer | undefined) };
    return ok(shown().offer);
  });
}
