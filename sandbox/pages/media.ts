import { readFile } from 'node:fs/promises';
import path from 'node:path';
import type { FastifyInstance } from 'fastify';
import { fields } from '../envelope';
import { HEADERS, scene } from './art';

/** Paths of videos in landscape format; all others are in portrait format. */
const LANDSCAPE = /products\/|tutorial\/cross-margin\./;

/**
 * Serves the images and videos of the web site. Images are generated; for videos there are two
 * samples, one in landscape and one in portrait format.
 */
export const registerMedia = (app: FastifyInstance) => {
  app.get('/storage/*', async (request, reply) => {
    const name = fields(request.params).text('*');
    if (!name.endsWith('.mp4')) return reply.headers(HEADERS).send(scene(name));

    const file = `${LANDSCAPE.test(name) ? 'landscape' : 'portrait'}.mp4`;
    const video = await readFile(path.join(__dirname, 'media', file));
    reply.headers({ 'content-type': 'video/mp4', 'accept-ranges': 'bytes' });
    // To seek, players request the rest of the file from a given byte.
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
    if (from === undefined || Number(from) >= video.length) return reply.send(video);
    const end = Math.min(to ? Number(to) : video.length - 1, video.length - 1);
    return reply
      .code(206)
      .header('content-range', `bytes ${from}-${end}/${video.length}`)
      .send(video.subarray(Number(from), end + 1));
  });
};
