import type { Sandbox } from '../../sandbox/server';

/** Makes the exchange accept `token` for a ready-made user, with all second factors passed. */
export const openSession = ({ state }: Pick<Sandbox, 'state'>, key: string, token: string) => {
  const personId = state.people.find((one) => one.key === key)?.id;
  if (!personId) throw new Error(`Nobody is called ${key}`);
  state.sessions.set(token, {
    id: state.sessions.size + 1,
    token,
    refreshToken: '',
    personId,
    smsPassed: true,
    authenticatorPassed: true,
    agent: 'test',
    ip: '127.0.0.1',
    createdAt: Date.now(),
  });
};
