import { TestEnvironment } from 'jest-environment-node';

/**
 * Node with its real network, for requests to the sandbox, and with the few parts of a DOM that the
 * app's modules use while they load.
 */
export default class NodeWithPage extends TestEnvironment {
  override async setup() {
    await super.setup();
    this.global.document = { documentElement: { dir: 'ltr' } } as unknown as Document;
    this.global.addEventListener = () => {};
  }
}
