/**
 * Lists banks with the two numbers that identify them: the first six digits of a card and the
 * two-digit code in an IBAN. Only the card prefix is unique to a row. Nicknames repeat where a
 * bank has several prefixes, and two differently named rows even share one. A search by bank code
 * must take the first match: 60 occurs with prefix 639370 and later with 606373, so it gives the
 * former. Rows without a bank code can be found by card only. Both numbers are strings and must be
 * compared as text.
 */
export type Bank = {
  nickname: string;
  name: string;
  persianName: string;
  /** First six digits of the bank's card numbers. */
  code: string;
  /** Bank code within an IBAN; missing for five institutions. */
  id?: string;
};

/**
 * One row per card prefix. Rows can share a bank code, and the first of them names the bank of an
 * IBAN, so the order matters.
 */
export const BANKS: readonly Bank[] = [
  { nickname: 'ayandeh', name: 'Ayandeh', persianName: 'آینده', code: '636214', id: '62' },
  {
    nickname: 'eghtesad',
    name: 'Eghtesad Novin',
    persianName: 'اقتصاد نوین',
    code: '627412',
    id: '55',
  },
  { nickname: 'ansar', name: 'Ansar', persianName: 'انصار', code: '627381', id: '63' },
  {
    nickname: 'iranzamin',
    name: 'Iran Zamin',
    persianName: 'ایران زمین',
    code: '505785',
    id: '69',
  },
  { nickname: 'parsian', name: 'Parsian', persianName: 'پارسیان', code: '622106', id: '54' },
  { nickname: 'parsian', name: 'Parsian', persianName: 'پارسیان', code: '627884', id: '54' },
  { nickname: 'pasargad', name: 'Pasargad', persianName: 'پاسارگاد', code: '502229', id: '57' },
  { nickname: 'pasargad', name: 'Pasargad', persianName: 'پاسارگاد', code: '639347', id: '57' },
  { nickname: 'postbank', name: 'Post', persianName: 'پست ایران', code: '627760', id: '21' },
  { nickname: 'tejarat', name: 'Tejarat', persianName: 'تجارت', code: '585983', id: '18' },
  { nickname: 'tejarat', name: 'Tejarat', persianName: 'تجارت', code: '627353', id: '18' },
  { nickname: 'tosehe', name: 'Tose Taavon', persianName: 'توسعه تعاون', code: '502908', id: '22' },
  {
    nickname: 'tose-saderat',
    name: 'Tose Saderat',
    persianName: 'توسعه صادرات',
    code: '207177',
    id: '20',
  },
  {
    nickname: 'tosee-saderat',
    name: 'Tose Saderat',
    persianName: 'توسعه صادرات',
    code: '627648',
    id: '20',
  },
  {
    nickname: 'hekmat-iranian',
    name: 'Hekmat Iranian',
    persianName: 'حکمت ایرانیان',
    code: '636949',
    id: '65',
  },
  { nickname: 'khavarmiyaneh', name: 'Middle East', persianName: 'خاورمیانه', code: '585949' },
  { nickname: 'day', name: 'Dey', persianName: 'دی', code: '502938', id: '66' },
  { nickname: 'resalat', name: 'Resalat', persianName: 'رسالت', code: '504172' },
  { nickname: 'refah', name: 'Refah', persianName: 'رفاه کارگران', code: '589463', id: '13' },
  { nickname: 'saman', name: 'Saman', persianName: 'سامان', code: '621986', id: '56' },
  { nickname: 'sepah', name: 'Sepah', persianName: 'سپه', code: '589210', id: '15' },
  { nickname: 'sarmaye', name: 'Sarmayeh', persianName: 'سرمایه', code: '639607', id: '58' },
  { nickname: 'sina', name: 'Sina', persianName: 'سینا', code: '639346', id: '59' },
  { nickname: 'shahr', name: 'City', persianName: 'شهر', code: '502806', id: '61' },
  { nickname: 'shahr', name: 'City', persianName: 'شهر', code: '504706', id: '61' },
  { nickname: 'saderat', name: 'Saderat', persianName: 'صادرات ایران', code: '603769', id: '19' },
  { nickname: 'saderat', name: 'Saderat', persianName: 'صادرات ایران', code: '903769', id: '19' },
  {
    nickname: 'sanatmadan',
    name: 'Sanat O Madan',
    persianName: 'صنعت و معدن',
    code: '627961',
    id: '11',
  },
  {
    nickname: 'mehreqtesad',
    name: 'Gharzolhasaneh Mehr',
    persianName: 'قرض الحسنه مهر',
    code: '639370',
    id: '60',
  },
  { nickname: 'ghavamin', name: 'Ghavamin', persianName: 'قوامین', code: '639599' },
  { nickname: 'karafarin', name: 'Karafarin', persianName: 'کارآفرین', code: '627488', id: '53' },
  { nickname: 'keshavarsi', name: 'Keshavarzi', persianName: 'کشاورزی', code: '603770', id: '16' },
  { nickname: 'keshavarsi', name: 'Keshavarzi', persianName: 'کشاورزی', code: '639217', id: '16' },
  {
    nickname: 'gardeshgari',
    name: 'Gardeshgari',
    persianName: 'گردشگری',
    code: '505416',
    id: '64',
  },
  {
    nickname: 'gardeshgari',
    name: 'Gardeshgari',
    persianName: 'گردشگری',
    code: '505426',
    id: '64',
  },
  {
    nickname: 'markazi',
    name: 'Central Bank of Iran',
    persianName: 'مرکزی ایران',
    code: '636797',
    id: '10',
  },
  { nickname: 'maskan', name: 'Maskan', persianName: 'مسکن', code: '628023', id: '14' },
  { nickname: 'mellat', name: 'Mellat', persianName: 'ملت', code: '610433', id: '12' },
  { nickname: 'mellat', name: 'Mellat', persianName: 'ملت', code: '991975', id: '12' },
  { nickname: 'meli', name: 'Melli', persianName: 'ملی ایران', code: '170019', id: '17' },
  { nickname: 'meli', name: 'Melli', persianName: 'ملی ایران', code: '603799', id: '17' },
  {
    nickname: 'mehreqtesad',
    name: 'Mehr Iran',
    persianName: 'مهر ایران',
    code: '606373',
    id: '60',
  },
  { nickname: 'kosar', name: 'Kousar Institution', persianName: 'موسسه کوثر', code: '505801' },
  {
    nickname: 'melal',
    name: 'Mellal Credit Institution',
    persianName: 'موسسه اعتباری ملل',
    code: '606256',
  },
];
