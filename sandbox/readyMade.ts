import type { FastifyInstance } from 'fastify';
import type { Person } from './people';
import { domainState } from './state';

/**
 * Runs `prepare` for the ready-made user `key`, so that a domain can add the user's initial data:
 * at the start, and again after each reset.
 */
export const prepareFor = (
  app: FastifyInstance,
  key: string,
  prepare: (person: Person) => void,
) => {
  const { state } = app.sandbox;
  const prepareOnce = async () => {
    const prepared = domainState(state, 'prepared', () => new Set<unknown>());
    if (prepared.has(prepare)) return;
    prepared.add(prepare);
    const person = state.people.find((one) => one.key === key);
    if (person) prepare(person);
  };
  app.addHook('onReady', prepareOnce);
  app.addHook('onRequest', prepareOnce);
};
