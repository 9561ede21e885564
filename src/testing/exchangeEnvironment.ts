import JsdomEnvironment from 'jest-environment-jsdom';
import { createSandbox } from '../../sandbox/server';

/** The page's URL has to be known before the sandbox starts: each worker has its own port. */
const PORT = 20_000 + (process.pid % 20_000);

/** A jsdom page that its own sandbox exchange serves, so that the app finds all endpoints there. */
export default class ExchangePage extends JsdomEnvironment {
  private exchange?: Awaited<ReturnType<typeof createSandbox>>;

  constructor(...[config, context]: ConstructorParameters<typeof JsdomEnvironment>) {
    const testEnvironmentOptions = { url: `http://localhost:${PORT}/` };
    const projectConfig = { ...config.projectConfig, testEnvironmentOptions };
    super({ ...config, projectConfig }, context);
  }

  override async setup() {
    await super.setup();
    this.exchange = await createSandbox({ port: PORT, quiet: true });
    // Needed to render QR codes.
    this.global.TextEncoder = TextEncoder;
    this.global.exchange = this.exchange.app.sandbox;
  }

  override async teardown() {
    await super.teardown();
    await this.exchange?.close();
  }
}
