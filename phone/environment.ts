import { createSandbox } from '../sandbox/server';

// React Native's test environment has no type declarations.
const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

/** React Native's test environment with a sandbox exchange for each test file. */
export default class PhoneWithExchange extends PhoneEnvironment {
  async setup() {
    await super.setup();
    // Newer versions of Node have a global `ErrorEvent`, which makes React expect a browser.
    delete this.global.ErrorEvent;
    this.exchange = await createSandbox({ quiet: true });
    this.global.exchange = this.exchange.app.sandbox;
    this.global.process.env.EXPO_PUBLIC_EXCHANGE_ORIGIN = this.exchange.url;
  }

  async teardown() {
    await super.teardown();
    await this.exchange?.close();
  }
}
