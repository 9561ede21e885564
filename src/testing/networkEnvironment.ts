import { TestEnvironment } from 'jest-environment-node';

/**
 * Node with its own network, for the sandbox and the calls to it, and as much of a page as the app's
 * modules look at while they load.
 */
export default class NodeWithPage extends TestEnvironment {
  override async setup() {
    await super.setup();
    this.global.document = { documentElement: { dir: 'ltr' } } as unknown as Document;
    this.global.addEventListener = () => {};
  }
}
