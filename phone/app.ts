import type { ComponentType } from 'react';
import { expo } from '../app.json';
import { PASSWORD } from '../sandbox/people';
import type { Sandbox } from '../sandbox/server';
import auth from '../src/locales/fa/auth';

type Library = typeof import('@testing-library/react-native');
type Element = ReturnType<Library['screen']['getByText']>;

/** Pause before each press in milliseconds, since new elements ignore presses at first. */
const STANDS_STILL = 900;

/** The sandbox exchange that `environment.ts` starts for each test file. */
export const { exchange } = globalThis as unknown as { exchange: Sandbox };

let endApp = async () => {};
afterAll(() => endApp());

/**
 * Starts the app as a tap on its icon does: only what the phone stores remains of an earlier run.
 * Returns functions to read the screen and to use the app.
 */
export const startApp = async () => {
  await endApp();
  jest.resetModules();
  const library: Library = require('@testing-library/react-native/pure');
  library.configure({ asyncUtilTimeout: 15_000 });

  const { AppRegistry } = require('react-native');
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  require('#/index');
  // The generated native projects start the component registered under the app's name.
  const [, provide] = register.mock.calls.find(([name]) => name === expo.name) as [
    string,
    () => ComponentType,
  ];
  endApp = library.cleanup;
  // Timers of an earlier run are still active and could restart the app, so restarts do nothing.
  Object.assign(Object(globalThis).expo, { reloadAppAsync: async () => {} });
  const open = () => library.render(require('react').createElement(provide()));
  await open();
  /** Opens the app while its script is still running, as Android does after a back press left it. */
  const reopen = async () => {
    await endApp();
    await open();
    return { screen: library.screen, wait };
  };

  const { screen, act, userEvent } = library;
  const wait = (time: number) =>
    act(() => new Promise<void>((resolve) => setTimeout(resolve, time)));
  const press = async (element: Element | Promise<Element>) => {
    const found = await element;
    await wait(STANDS_STILL);
    await userEvent.press(found);
  };
  const type = async (element: Element | Promise<Element>, text: string) =>
    userEvent.type(await element, text);
  const button = (name: string) => screen.findByRole('button', { name });
  const enterPin = async (pin: string) => {
    for (const digit of pin) await press(button(digit));
  };

  const signIn = async (mobile: string) => {
    await press(screen.findByTestId('tab-WALLET'));
    await press(button(auth.constantPasswordLogin));
    const password = await screen.findByLabelText(auth.constantPassword);
    await type(screen.findByLabelText(auth.emailOrPhone), mobile);
    await type(password, PASSWORD);
    await press(button(auth.constantPasswordLogin));
    await screen.findByTestId('tab-HOME');
  };
  return { screen, wait, press, type, button, enterPin, signIn, reopen };
};
