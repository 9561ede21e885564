import { createSandbox } from '../sandbox/server';

// The environment of React Native's own tests has no types.
const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

/** A phone with an exchange of its own. */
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
