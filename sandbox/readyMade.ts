import type { FastifyInstance } from 'fastify';
import type { Person } from './people';
import { shelf } from './state';

/**
 * Lets a domain prepare what a ready-made person has from the start: at the start, and again when a
 * reset has emptied everything.
 */
export const prepareFor = (
  app: FastifyInstance,
  key: string,
  prepare: (person: Person) => void,
) => {
  const { state } = app.sandbox;
  const prepareOnce = async () => {
    const prepared = shelf(state, 'prepared', () => new Set<unknown>());
    if (prepared.has(prepare)) return;
    prepared.add(prepare);
    const person = state.people.find((one) => one.key === key);
    if (person) prepare(person);
  };
  app.addHook('onReady', prepareOnce);
  app.addHook('onRequest', prepareOnce);
};
