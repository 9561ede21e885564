/** @jest-environment ./src/testing/networkEnvironment.ts */
import { keep, testSandboxCalls } from '#/testing/sandboxCalls';
import { accountOf, type State } from '../../sandbox/state';
import { CodePushChapar } from './codePush/codePushChapar';
import { NotificationsChapar } from './notifications/notificationsChapar';
import { PortfolioChapar } from './portfolio/portfolioChapar';
import { UserChapar } from './user/userChapar';

const RIAL = 2;

/** Ids and amounts that later calls and checks need. */
const known: Record<string, number> = {};
/**
 * Filled by the callback at the end of the table, so entries may read it only inside functions
 * that run later.
 */
let exchange: State;

// The order of entries matters: some store an id in `known` that later ones send, and some check
// what an earlier one changed on the server.
testSandboxCalls(
  'verified',
  {
    'getNotifications that are unread': {
      // `unread: true` has to turn into its opposite, `is_seen=0`. The first message found is the
      // one marked as seen next.
      call: () =>
        keep(UserChapar.getNotifications({ unread: true }), ({ dataList: [first] }) => {
          known.messageId = first.id;
        }),
      sends: 'GET MAIN_API_URL user/message?is_seen=0&offset=0',
      returns: { dataList: { length: 4 }, pagination: { count: 4 } },
    },
    seenNotification: {
      call: () => UserChapar.seenNotification({ id: known.messageId }),
      sends: 'POST MAIN_API_URL user/message/seen',
      // A function, because `known.messageId` is still undefined while this table is being built.
      body: () => ({ is_seen: true, message_id: known.messageId }),
    },
    getNotificationsCategories: {
      call: () => NotificationsChapar.getNotificationsCategories(),
      sends: 'GET MAIN_API_URL user/message/category/unread',
      returns: [{ count: 3 }],
    },
    readAllNotification: {
      call: () => UserChapar.readAllNotification(),
      sends: 'GET MAIN_API_URL user/message/read/all',
    },
    'getNotifications, second page': {
      // The service's `offset` counts pages, the server's counts rows: page 1 starts at row 30,
      // which leaves 6 of the 36 messages. They are seen because `readAllNotification` came
      // before.
      call: () => UserChapar.getNotifications({ offset: 1 }),
      sends: 'GET MAIN_API_URL user/message?offset=30',
      returns: { dataList: { length: 6, 0: { isSeen: true } }, pagination: { count: 36 } },
    },
    setUserFirebaseToken: {
      call: () =>
        keep(NotificationsChapar.setUserFirebaseToken({ token: 'device' }), ({ id }) => {
          // The server gives the id under which the token is deleted in the next entry.
          known.deviceId = id;
        }),
      sends: 'POST API_MAIN_API_URL_V1 user/message/settings/push-tokens/',
      body: { token: 'device', platform: 'native_app' },
    },
    deleteUserFirebaseToken: {
      call: () => NotificationsChapar.deleteUserFirebaseToken({ id: known.deviceId }),
      sends: () =>
        `DELETE API_MAIN_API_URL_V1 user/message/settings/push-tokens/${known.deviceId}/`,
    },

    createInviteLink: {
      // The flag goes out as 0 instead of false, while the bonus stays a text. The list that
      // follows shows it as the number 10, with 20 for the guest.
      call: () =>
        UserChapar.createInviteLink({ description: 'n', isDefault: false, myBonusAmount: '10' }),
      sends: 'POST MAIN_API_URL users/me/make_invite_link',
      body: { description: 'n', is_default: 0, my_bonus_amount: '10' },
    },
    getReferralLinks: {
      call: () =>
        keep(UserChapar.getReferralLinks(), ({ links }) => {
          // The default link comes first, so the second is the one just created. The next two
          // entries make it the default and then delete it.
          known.linkId = links[1].id;
        }),
      sends: 'GET MAIN_API_URL users/me/invite_links',
      returns: { links: [{ isDefault: true }, { isDefault: false, myBonus: 10, guestBonus: 20 }] },
    },
    makeInviteLinkDefault: {
      call: () => UserChapar.makeInviteLinkDefault({ id: known.linkId }),
      sends: 'POST MAIN_API_URL users/me/set_default_invite_link',
      body: () => ({ id: known.linkId }),
    },
    deleteInviteLink: {
      call: () => UserChapar.deleteInviteLink({ id: known.linkId }),
      sends: 'POST MAIN_API_URL users/me/delete_invite_link',
      body: () => ({ id: known.linkId }),
    },
    sendInviteSMS: {
      call: () => UserChapar.sendInviteSMS({ phone: '09120000000' }),
      sends: 'POST MAIN_API_URL users/me/send_invite_sms',
      body: { number: '09120000000' },
    },
    getUserReferralInfo: {
      call: () => UserChapar.getUserReferralInfo(),
      sends: 'GET MAIN_API_URL users/me/referral_info',
      returns: {
        userReferralInfo: { referralInfo: { refCount: 0, referrals: [{ currencyId: RIAL }, {}] } },
      },
    },

    'getLatestVersion for a guest': {
      call: () =>
        CodePushChapar.getLatestVersion({ platform: 'web', jsVersion: 1, nativeVersion: '3.4.0' }),
      sends: 'GET CODE_PUSH check-update?platform=web&js_version=1&native_version=3.4.0',
      token: 'none',
      returns: { type: '', openInAppUpdate: false, changelogs: [], meta: { version_code: 1 } },
    },
    getVersion: {
      call: () => CodePushChapar.getVersion(),
      sends: 'GET CODE_PUSH version',
      token: 'none',
      returns: { version: 1 },
    },

    'getPortfolio of the last day': {
      // Without `days` the service falls back to 0, and the endpoint turns that into `last_day`.
      call: () => PortfolioChapar.getPortfolio({}),
      sends: 'GET MAIN_API_URL portfolio/user/equivalent/me/last_day',
      returns: { profits: [{ rialEquivalent: expect.any(Number) }] },
    },
    'getChartsGeneral of everything': {
      call: () => {
        // One day back in milliseconds, cut to the date in UTC, such as 2025-01-31. The series
        // then have two points, yesterday and today.
        const from = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
        return PortfolioChapar.getChartsGeneral({ type: 'overview', duration: { from } });
      },
      // The expected date is worked out in the same way as the one sent. `to` was not given, so it
      // must not appear in the query.
      sends: () => {
        const from = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
        return `GET API_URL_V2 portfolio/v1/user/pnl/?from=${from}`;
      },
      returns: {
        data: {
          assets: [{ ratio: 0 }, {}],
          dailyPnl: [{ rialRatio: expect.any(Number) }, {}],
          cumulativePnl: { length: 2 },
        },
      },
    },
    'getChartsGeneral of one account': {
      // The account is looked up when the call is made, since the state does not exist earlier.
      // The type "main" stands for any value other than "overview", and the empty duration must
      // leave the path without a query.
      call: () => {
        const person = exchange.people[1];
        known.accountId = accountOf(exchange, person).id;
        return PortfolioChapar.getChartsGeneral({
          type: 'main',
          accountId: known.accountId,
          duration: {},
        });
      },
      sends: () => `GET API_URL_V2 portfolio/v1/accounts/${known.accountId}/pnl/`,
    },
  },
  ({ state }) => {
    exchange = state;
  },
);
