import { fail, freePort, installMissing, quietExpo, startBeside, waitFor } from './tools.mjs';

installMissing();

const port = await freePort(Number(process.env.PORT ?? 8080));
const bundlerPort = await freePort(8081 === port ? 8082 : 8081);
const address = `http://localhost:${port}`;
const appUrl = `http://127.0.0.1:${bundlerPort}`;

console.log(
  `Wait for "Sorvena is at ${address}": the bundler's own address and QR code, which come first, are not the app.`,
);

const bundler = startBeside('npx', ['expo', 'start', '--port', String(bundlerPort)], {
  ...quietExpo,
  // The bundler does not watch files while `CI` is set.
  CI: 'false',
  // Bundles all screens at the start, not each one when it is first opened.
  EXPO_NO_METRO_LAZY: '1',
});
startBeside('npx', ['tsx', 'watch', '--clear-screen=false', 'sandbox/main.ts'], {
  PORT: String(port),
  APP_URL: appUrl,
});

const isAlive = () => bundler.child.exitCode === null;
if (!(await waitFor(`${address}/sandbox`, 60, isAlive)) || !(await waitFor(appUrl, 60, isAlive))) {
  fail('Sorvena did not start; the lines above say why.');
}

// The first bundle takes the longest, so it is built before a user opens the app.
const page = await (await fetch(appUrl)).text();
const script = page.match(/<script src="([^"]+)"/)?.[1];
if (script) await (await fetch(new URL(script.replaceAll('&amp;', '&'), appUrl))).arrayBuffer();

const { people } = await (await fetch(`${address}/sandbox`)).json();
console.log(`\nSorvena is at ${address}\n\nPeople of the sandbox:`);
console.table(people);
