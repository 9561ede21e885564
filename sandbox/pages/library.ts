/*
 * Adds one GET route for each entry of a fixed list, which answers with a file from an installed
 * package's folder.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import type { FastifyInstance } from 'fastify';

const FILES = [
  {
    url: '/app/library/charts.js',
    type: 'text/javascript; charset=utf-8',
    file: ['lightweight-charts', 'dist/lightweight-charts.standalone.production.js'],
  },
  {
    url: '/app/library/font.woff2',
    type: 'font/woff2',
    file: ['vazirmatn', 'fonts/webfonts/Vazirmatn[wght].woff2'],
  },
];

/** Serves files of installed packages that the pages load. */
export const registerLibrary = (app: FastifyInstance) => {
  for (const { url, type, file } of FILES) {
    const [name, inside] = file;
    // Resolving package.json yields the package's root folder wherever it is installed. A missing
    // package throws here, at registration, not at the first request.
    const folder = path.dirname(require.resolve(`${name}/package.json`));
    app.get(url, async (_request, reply) =>
      reply
        .headers({ 'content-type': type, 'cache-control': 'public, max-age=86400' })
        .send(await readFile(path.join(folder, inside))),
    );
  }
};
