import { createSandbox } from '../sandbox/server';

// React Native's test environment has no type declarations.
const PhoneEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

/** React Native's test environment with a sandbox exchange for each test file. */
export default class PhoneWithExchange extends PhoneEnvironment {
  timers: number[] = [];
  hasEnded = false;

  /** Records the app's timers, which would otherwise still run after the tests. */
  recordTimers(name: 'setTimeout' | 'setInterval') {
    const start: (...args: unknown[]) => NodeJS.Timeout = this.global[name];
    this.global[name] = (...args: unknown[]) => {
      const timer = start(...args);
      if (this.hasEnded) clearTimeout(timer);
      // The number does not keep the timer's callback in memory.
      else this.timers.push(Number(timer));
      return timer;
    };
  }

  async setup() {
    await super.setup();
    this.recordTimers('setTimeout');
    this.recordTimers('setInterval');
    // Newer versions of Node have a global `ErrorEvent`, which makes React expect a browser.
    delete this.global.ErrorEvent;
    this.exchange = await createSandbox({ quiet: true });
    this.global.exchange = this.exchange.app.sandbox;
    this.global.process.env.EXPO_PUBLIC_EXCHANGE_ORIGIN = this.exchange.url;
  }

  async teardown() {
    this.hasEnded = true;
    for (const timer of this.timers) clearTimeout(timer);
    await super.teardown();
    await this.exchange?.close();
  }
}
