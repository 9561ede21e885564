import { GOLD, RIAL, RIPPLE, SILVER, TESSALY, TETHER } from './coins';

/** `CODE` is the SMS and e-mail code of nearly all users, `AUTHENTICATOR_CODE` works for all. */
export const CODE = '111111';
export const AUTHENTICATOR_CODE = '222222';
export const PASSWORD = 'Sandbox1!';

/** Services that can be switched on or off for each user, by their names in the API. */
const SERVICES = {
  chart: true,
  club: true,
  crypto_box: true,
  jibitPaymentID: true,
  last_trades: true,
  portfolio_v2: true,
  stopLoss: true,
  subaccount: true,
  websocket: true,
  card_to_card_deposit: true,
  done_withdraw_after_deposit: false,
  account_to_account_deposit: true,
  ipg_deposit: true,
  orders_websocket: true,
  bridge_deposit: true,
};

export type Services = typeof SERVICES;

export type Person = {
  id: number;
  /** Identifies the user in tests and in the `/sandbox/people/...` endpoints. */
  key: string;
  about: string;
  sId: string;
  name: string;
  email: string;
  cellNumber: string;
  /** Whether the mobile number is registered in the user's own name. */
  ownsNumber: boolean;
  password: string | null;
  /** The SMS and e-mail code. One user's starts with 0, to detect where leading zeros are lost. */
  code: string;
  nationalCode: string;
  /** Jalali, YYYY/MM/DD. */
  birthday: string;
  /** 1 not verified, 2 base, 3 pro. */
  kycLevel: 1 | 2 | 3;
  smsFactor: boolean;
  authenticator: boolean;
  isLegal: boolean;
  /** The last section that a company has sent for its verification, or the state of the review. */
  legalStatus: string | null;
  services: Services;
  favoritePairs: number[];
  /** Starting balances of the main account by currency id. `marginMoney`: of the margin account. */
  money: Record<string, string>;
  marginMoney?: Record<string, string>;
};

export const makePerson = (person: Pick<Person, 'id' | 'key'> & Partial<Person>): Person => ({
  about: '',
  sId: `SV${100000 + person.id}`,
  name: '',
  email: '',
  cellNumber: '',
  ownsNumber: true,
  password: null,
  code: CODE,
  nationalCode: '',
  birthday: '',
  kycLevel: 1,
  smsFactor: false,
  authenticator: false,
  isLegal: false,
  legalStatus: null,
  favoritePairs: [],
  money: {},
  ...person,
  services: { ...SERVICES, ...person.services },
});

const PURSE = {
  [RIAL]: '850000000',
  [TETHER]: '2450.75',
  1: '0.0421',
  3: '0.85',
  10: '1320',
  12: '4100',
};

type Draft = Pick<Person, 'key' | 'about' | 'name'> & Partial<Person>;

const READY_MADE: Draft[] = [
  { key: 'new', about: 'signed up, nothing verified, no money', name: 'نیما تازه‌کار' },
  {
    key: 'verified',
    about: 'verified, with rials and coins',
    name: 'سارا محمدی',
    kycLevel: 2,
    money: PURSE,
    favoritePairs: [11, 2],
    services: { ...SERVICES, subaccount: false },
  },
  {
    key: 'sms',
    about: 'asks for an SMS code after the password',
    name: 'رضا کریمی',
    code: '011111',
    kycLevel: 2,
    smsFactor: true,
    money: PURSE,
  },
  {
    key: 'authenticator',
    about: 'asks for an authenticator code',
    name: 'لیلا احمدی',
    kycLevel: 3,
    authenticator: true,
    money: { ...PURSE, [GOLD]: '25000', [SILVER]: '6000', [TESSALY]: '4000', [RIPPLE]: '640' },
  },
  {
    key: 'margin',
    about: 'has a cross-margin account',
    name: 'امیر رستمی',
    kycLevel: 3,
    money: PURSE,
    marginMoney: { [RIAL]: '120000000', [TETHER]: '640', 1: '0.01' },
  },
  { key: 'bots', about: 'runs bots', name: 'مینا صادقی', kycLevel: 3, money: PURSE },
  {
    key: 'cards',
    about: 'cards, saved addresses, a coin with a memo',
    name: 'حسین نوری',
    kycLevel: 3,
    money: { ...PURSE, [GOLD]: '42000', [RIPPLE]: '640' },
  },
  {
    key: 'company',
    about: 'a company in the middle of its verification',
    name: 'شرکت آرمان',
    isLegal: true,
    legalStatus: 'CONTACT_INFO',
  },
];

export const makePeople = (): Person[] =>
  READY_MADE.map((draft, i) =>
    makePerson({
      id: i + 1,
      email: `${draft.key}@sandbox.test`,
      cellNumber: `0912000000${i + 1}`,
      password: PASSWORD,
      nationalCode: `001234567${i + 1}`,
      birthday: '1370/05/14',
      ...draft,
    }),
  );

/** What is needed to sign in as each of the ready-made users. */
export const peopleTable = () =>
  makePeople().map(({ cellNumber, email, about, authenticator, code }) => ({
    mobile: cellNumber,
    email,
    password: PASSWORD,
    code: authenticator ? `${code}, app ${AUTHENTICATOR_CODE}` : code,
    about,
  }));
