import { crashReports } from '#/platform/crashReports';
import { store } from '#/state/store';
import { UserSlice } from '#/state/user';
import { Logger } from './logger';

const capture = jest.spyOn(crashReports, 'capture').mockImplementation(() => {});
const print = jest.spyOn(console, 'log').mockImplementation(() => {});

beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(UserSlice.setInitial());
});

test.each([
  ['an error', {}, 1],
  ['an error without a reply', { status: 0 }, 1],
  ['an error of a call that got through', { status: 200 }, 0],
  ['a note', { type: 'LOG' as const }, 0],
])('%s is printed and reported as it should be', (_, entry, reports) => {
  Logger.log({ log: 'failure', ...entry });
  expect(capture).toHaveBeenCalledTimes(reports);
  expect(print.mock.calls[0]?.[0]).toContain('fileName: -,');
});

test('a report names the user and holds neither secrets nor identities', () => {
  store.dispatch(
    UserSlice.setUser({ sId: 's', name: 'n', cellNumber: '', email: 'a@b.c' } as never),
  );
  const body = {
    cell_number: '0912',
    address: 'TX1',
    password: 'p4ss',
    steps: [{ ga_token: 't0ken', national_code: '001', card_number: '6037', amount: 5 }],
  };
  Logger.log({ fileName: 'signIn', log: new Error('refused'), status: 400, body });
  Logger.log({ fileName: 'signIn', log: 'refused', status: 400, body: JSON.stringify(body) });
  for (const [report] of capture.mock.calls) {
    expect(report.user).toEqual({ id: 's', username: 'n', email: 'a@b.c' });
    expect(report.tags).toMatchObject({ 'log.type': 'signIn', 'request.status': '400' });
    expect(report.extras?.['Request Body']).toBe(
      '{"cell_number":"***","address":"***","password":"***","steps":[{"ga_token":"***","national_code":"***","card_number":"***","amount":5}]}',
    );
  }
  expect(capture).toHaveBeenCalledTimes(2);
});
