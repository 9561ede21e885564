import JsdomEnvironment from 'jest-environment-jsdom';
import { createSandbox } from '../../sandbox/server';

/**
 * The page's URL has to be known before the sandbox starts: each worker has its own port. Linux uses
 * the ports from 32768 on for outgoing connections.
 */
const PORT = 20_000 + (process.pid % 12_000);

/** A jsdom page that its own sandbox exchange serves, so that the app finds all endpoints there. */
export default class ExchangePage extends JsdomEnvironment {
  private readonly now = Date.now;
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
    const { Date: PageDate } = this.global;
    /** Stops the clocks of the exchange and of the page. */
    this.global.stopClock = (now: number) => {
      Date.now = () => now;
      PageDate.now = Date.now;
      this.global.Date = new Proxy(PageDate, {
        construct: (target, args) => Reflect.construct(target, args.length ? args : [now]),
      });
    };
    this.global.exchange = this.exchange.app.sandbox;
  }

  /** Jest measures how long the file took before `teardown`, and plans its next run with that. */
  readonly handleTestEvent = ({ name }: { name: string }) => {
    if (name === 'run_finish') Date.now = this.now;
  };

  override async teardown() {
    await super.teardown();
    await this.exchange?.close();
  }
}
