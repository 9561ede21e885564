import JsdomEnvironment from 'jest-environment-jsdom';
import { createSandbox } from '../../sandbox/server';

/** A page's address is settled before the exchange starts; each worker has a port of its own. */
const PORT = 20_000 + (process.pid % 20_000);

/** A page that a sandbox exchange of its own serves, so that the app finds everything there. */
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
    this.global.exchange = this.exchange.app.sandbox;
  }

  override async teardown() {
    await super.teardown();
    await this.exchange?.close();
  }
}
