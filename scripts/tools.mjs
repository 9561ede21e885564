/*
 * Helpers that the other scripts share: running commands, installing what is missing, and finding
 * ports and a browser. `run` blocks until its command ends, while `startBeside` returns at once
 * and ties the command to the life of this process. Importing the module also registers signal
 * handlers, on which that clean-up depends. `installMissing` has to come before `ensureBrowser`,
 * which loads an installed package.
 */
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:net';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Turns off requests of the bundler that slow it down, or fail on a closed network. */
export const quietExpo = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', BROWSER: 'none' };

/**
 * Ends the process, so callers can use it where a value is expected, as `freePort` does.
 */
export const fail = (line) => {
  console.error(line);
  process.exit(1);
};

/** Runs a command and shows its output; true if the command succeeded. */
export const run = (command, args, env = {}, cwd = root) =>
  spawnSync(command, args, {
    cwd,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, ...env },
  }).status === 0;

/** Starts a command in the background and stops it when this process exits. */
export const startBeside = (command, args, env = {}, stdio = 'inherit') => {
  // `detached` makes the child the leader of its own process group on Unix. The negative id in
  // `stop` then reaches the whole group, including what `npx` itself has started.
  const child = spawn(command, args, {
    cwd: root,
    stdio: ['ignore', stdio, stdio],
    env: { ...process.env, ...env },
    detached: true,
  });
  const stop = () => {
    try {
      process.kill(-child.pid, 'SIGTERM');
    } catch {
      // The process has already ended.
    }
  };
  process.on('exit', stop);
  return { child, stop };
};

// A signal's default action ends Node without an `exit` event, which would leave the commands of
// `startBeside` running. Calling `process.exit` raises that event.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
  process.on(signal, () => process.exit(0));
}

/**
 * npm writes this hidden lock file when it installs. If `package-lock.json` has changed since
 * then, its time is newer and the install counts as outdated; equal times count as current.
 */
const installIsCurrent = () => {
  const installed = join(root, 'node_modules/.package-lock.json');
  return (
    existsSync(installed) &&
    statSync(installed).mtimeMs >= statSync(join(root, 'package-lock.json')).mtimeMs
  );
};

export const installMissing = () => {
  // For example, 20.18 is refused, while 20.19 and 22.0 pass: the minor version matters for Node
  // 20 alone.
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) fail('Sorvena needs Node 20.19 or newer.');
  if (installIsCurrent()) return;
  console.log('Installing dependencies (once) ...');
  // `ensureBrowser` looks for an installed browser first, so none is downloaded here.
  const env = { PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1', SENTRYCLI_SKIP_DOWNLOAD: '1' };
  if (!run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], env)) {
    fail('Installing the dependencies failed; the lines above say why.');
  }
};

const isFree = (port) =>
  new Promise((resolve) => {
    // Tests the port by listening on it. It resolves only after the server has closed, so that the
    // caller can use the port itself.
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)));
  });

/**
 * Tries 100 ports in ascending order: 8080 to 8179 for a wanted 8080.
 */
export const freePort = async (wanted) => {
  for (let port = wanted; port < wanted + 100; port += 1) {
    if (await isFree(port)) return port;
  }
  return fail(`No free port from ${wanted} on.`);
};

/**
 * Asks every 200 ms until the URL answers with a status from 200 to 299. Refused connections and
 * other statuses mean "not yet". It gives up with false when the time is over or `isAlive` reports
 * that the awaited process has ended.
 */
export const waitFor = async (url, seconds, isAlive = () => true) => {
  const end = Date.now() + seconds * 1000;
  while (Date.now() < end && isAlive()) {
    try {
      if ((await fetch(url)).ok) return true;
    } catch {
      // The server is not ready yet.
    }
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
  return false;
};

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/**
 * Folders come before names, so the order of `PATH` decides first and the order of `BROWSERS` only
 * within a folder.
 */
const findOnPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => BROWSERS.map((name) => join(folder, name)))
    .find((file) => existsSync(file));

const findBrowser = async () => {
  // A path set by the user wins and is not checked for existence.
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  // Imported here because the package may not be installed yet when this module loads.
  const { chromium } = await import('@playwright/test');
  return [findOnPath(), chromium.executablePath()].find((file) => file && existsSync(file));
};

/** Path of a Chromium; if none is installed, installs the system's package or Playwright's. */
export const ensureBrowser = async () => {
  const found = await findBrowser();
  if (found) return found;
  console.log('Installing a Chromium for the browser journeys (once) ...');
  const isDebian = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  // The system's package needs Debian and root rights. If either is missing or `apt-get` fails,
  // Playwright's own download is tried.
  const installed =
    (isDebian &&
      run('apt-get', ['update', '-qq']) &&
      run('apt-get', ['install', '-y', '-qq', 'chromium'], {
        DEBIAN_FRONTEND: 'noninteractive',
      })) ||
    run('npx', ['playwright', 'install', 'chromium']);
  // Searches again, because neither installer returns the path of the browser.
  return (
    (installed && (await findBrowser())) ||
    fail('No Chromium was found or could be installed; set CHROMIUM_PATH to one.')
  );
};

export const readJson = (file) => JSON.parse(readFileSync(join(root, file), 'utf8'));
