import { peopleTable } from './people';
import { createSandbox } from './server';

const stop = (message: string): never => {
  console.error(message);
  process.exit(1);
};

const readPort = (text = '8080'): number => {
  const port = Number(text);
  return Number.isInteger(port) && port >= 0 && port < 65536
    ? port
    : stop(`PORT must be a number below 65536, not "${text}"`);
};

const start = async () => {
  const port = readPort(process.env.PORT);
  const host = process.env.SANDBOX_HOST || undefined;
  const { url } = await createSandbox({ host, port, seed: Number(process.env.SEED) || 1 }).catch(
    (error: NodeJS.ErrnoException) =>
      stop(
        error.code === 'EADDRINUSE'
          ? `Port ${port} is busy: end what runs there, or choose another with PORT=${port + 1}`
          : `The sandbox could not start: ${error.message}`,
      ),
  );
  console.log(`The sandbox exchange runs at ${url}; ${url}/sandbox lists what can be changed`);
  // With a dev server, `scripts/start.mjs` prints the users once the app is ready.
  if (!process.env.APP_URL) console.table(peopleTable());
};

// An unexpected error in one request must not stop the sandbox.
process.on('uncaughtException', (error) => console.error(error));
process.on('unhandledRejection', (error) => console.error(error));

void start();
