/*
 * Reads and changes the user's bank cards, fetches or creates deposit addresses and payment ids,
 * and obtains links for rial payments. Each operation passes an endpoint and its options to
 * `chapar.sendChapar`; where a `dto` is given, it reshapes the answer into the app's types. Adding
 * a card takes two calls, `getCreditCardInfo` to look up the number and `addCreditCard` once the
 * user has confirmed it. Memos and payment ids get special care, because a long number may have
 * lost digits before it arrives here.
 */
import { chapar } from '../chapar/chapar';
import { memoDTO } from '../chapar/mappings';
import { readRows } from '../chapar/readRows';
import type { ServerMessage } from '../chapar/types';

export const GET_CREDIT_CARDS_EP = 'users/me/bank_account_information';
export const TOGGLE_CREDIT_CARD_STATUS_EP = 'users/me/profile/bank_cards/toggle_show_status';
export const DELETE_PENDING_CREDIT_CARD_EP = 'users/me/profile/bank_cards/delete_pending_bank_card';
export const GET_CREDIT_CARD_INFO_EP = 'users/me/get_card_data';
export const ADD_CREDIT_CARD_EP = 'users/me/add_bank_card';
export const GET_USER_NETWORK_ADDRESSES_EP = 'users/me/addresses';
export const CREATE_USER_NETWORK_ADDRESSES_EP = 'users/me/create_address';
export const CREATE_RIAL_PAYMENT_EP = 'users/me/create_rial_payment';
/**
 * Answers with an object that holds the link, while `CREATE_RIAL_PAYMENT_EP` answers with the bare
 * URL, so each needs its own DTO.
 */
export const CREATE_GATEWAY_DEPOSIT_PAYMENT = 'users/me/create_rial_paymentV2';
export const GET_PAYMENT_ID_LIST_EP = 'payment_id/payment_ids_list';
export const CREATE_PAYMENT_ID_EP = 'payment_id/create_payment_id';

export interface ServerCreditCard {
  bank_name: string;
  id: number;
  card_status: number;
  created_at_ms: number;
  sheba_status: number;
  show_status: number;
  status: number;
  type: number;
  card_number: string;
  sheba_number: string;
}

export interface CreditCardRecord {
  bankName: string;
  cardId: number;
  cardStatus: number;
  createdAtMs: number;
  shebaStatus: number;
  showStatus: number;
  /** -1: rejected, 0: in progress, 1: verified. */
  statusId: number;
  /** 3: a complete record, 4: an account of a payment service. */
  type: number;
  cardNumber: string;
  sheba: string;
}

export interface ServerCreditCardInfo {
  bank: string;
  bank_name: string;
  card_number: string;
  iban: string;
  name: string;
}

export interface CreditCardInfo {
  bank: string;
  bankName: string;
  cardNumber: string;
  iban: string;
  name: string;
}

export interface ServerUserNetworkAddress {
  address: string;
  currency_id: number;
  has_tag: boolean;
  /**
   * May come as a number. `memoDTO` turns it into text, keeps 0 as '0', and throws if the number
   * is too large to be exact.
   */
  tag?: number | string | null;
  network_id: number;
}

/** All members are absent if the user has no address on the network. */
export interface UserNetworkAddress {
  address?: string;
  currencyId?: number;
  hasTag?: boolean;
  tag?: string | null;
  networkId?: number;
}

/**
 * These names are already in the app's style, unlike the rows above. Any field may be missing or
 * null, and `getPaymentIdListDTO` supplies the fallbacks.
 */
export interface ServerPaymentId {
  payId?: number | string | null;
  destinationDepositNumber?: number | string | null;
  destinationOwnerName?: string | null;
  destinationIban?: string | null;
  registryStatus?: string | null;
  userCard?: string | null;
  userIban?: string | null;
  userToken?: string | null;
}

/** With a deposit ID (`payId`), a bank transfer is credited to the user's wallet. */
export interface PaymentId {
  /**
   * `payId` and `destinationDepositNumber` are texts, empty when unknown: users copy them into a
   * bank's form, where every digit counts.
   */
  payId: string;
  destinationDepositNumber: string;
  destinationOwnerName: string;
  destinationIban: string;
  /**
   * 'REJECTED' also stands for a missing or empty status, so it does not prove that the server
   * sent a rejection.
   */
  registryStatus: string;
  userCard: string;
  userIban: string;
  userToken: string;
}

export interface PaymentIdRequest {
  userFullName: string;
  userMobile: string;
  userCardNumber: string;
  userIban: string;
}

/**
 * Renames only; no value is converted or checked. Note that `status` becomes `statusId`, apart
 * from `cardStatus`, `shebaStatus` and `showStatus`.
 */
export const creditCardTransformer = (card: ServerCreditCard): CreditCardRecord => ({
  bankName: card.bank_name,
  cardId: card.id,
  cardStatus: card.card_status,
  createdAtMs: card.created_at_ms,
  shebaStatus: card.sheba_status,
  showStatus: card.show_status,
  statusId: card.status,
  type: card.type,
  cardNumber: card.card_number,
  sheba: card.sheba_number,
});

/**
 * Null counts as having no cards and gives an empty list.
 */
export const getCreditCardsDTO = (
  cards: ServerCreditCard[] | null,
): { creditCards: CreditCardRecord[] } => ({
  creditCards: readRows(cards ?? [], creditCardTransformer),
});

/**
 * Expects one object instead of a list and has no fallback: a null answer throws on the first
 * field read.
 */
export const getCreditCardInfoDTO = (
  card: ServerCreditCardInfo,
): { creditCard: CreditCardInfo } => ({
  creditCard: {
    bank: card.bank,
    bankName: card.bank_name,
    cardNumber: card.card_number,
    iban: card.iban,
    name: card.name,
  },
});

/**
 * The answer itself may be absent; `message` is then undefined.
 */
export const addCreditCardDTO = (answer?: {
  description?: ServerMessage;
}): { message?: ServerMessage } => ({ message: answer?.description });

/**
 * Takes the first entry and ignores the rest, which fits `getUserNetworkAddress`, as it asks for
 * one network. With an empty list `address` is undefined, and the optional chaining hands
 * undefined on instead of throwing.
 */
export const getUserNetworkAddressDTO = ([address]: ServerUserNetworkAddress[]): {
  userNetworkAddress: UserNetworkAddress;
} => ({
  userNetworkAddress: {
    address: address?.address,
    currencyId: address?.currency_id,
    hasTag: address?.has_tag,
    tag: memoDTO(address?.tag),
    networkId: address?.network_id,
  },
});

/**
 * The answer is the URL itself, wrapped here so that callers get an object as they do from the
 * other operations with a DTO.
 */
export const createRialPaymentDTO = (url: string): { url: string } => ({ url });

export const createGatewayPaymentDTO = ({ link }: { link: string }): { paymentLink: string } => ({
  paymentLink: link,
});

/** A number above the safe integer range has already lost digits, so it is dropped. */
const identifier = (value?: number | string | null): string =>
  typeof value === 'number' && !Number.isSafeInteger(value) ? '' : String(value || '');

/**
 * `identifier` gives an empty text for null, 0 and numbers beyond the safe range, and leaves texts
 * alone: '0012' stays '0012', while 12345678901234567890 sent as a number becomes ''. An empty id
 * is better than a wrong one that a user would copy into a bank transfer.
 */
export const getPaymentIdListDTO = (
  payments: ServerPaymentId[] | null,
): { paymentList: PaymentId[] } => ({
  paymentList: (payments ?? []).map((payment) => ({
    payId: identifier(payment.payId),
    destinationDepositNumber: identifier(payment.destinationDepositNumber),
    destinationOwnerName: payment.destinationOwnerName || '',
    destinationIban: payment.destinationIban || '',
    registryStatus: payment.registryStatus || 'REJECTED',
    userCard: payment.userCard || '',
    userIban: payment.userIban || '',
    userToken: payment.userToken || '',
  })),
});

/**
 * `as const` keeps `method` as the literal 'get' instead of a general string when the object is
 * spread into the options.
 */
const GET = { method: 'get', setToken: true } as const;
const POST = { method: 'post', setToken: true } as const;

interface RialPayment {
  /** In rial. */
  amount: number | string;
  /**
   * The card to pay with. 0 counts as none, just like undefined.
   */
  cardId?: number;
}

/**
 * Shared by both payment calls, which send their data as queries although they are POST requests.
 * A `cardId` of 0 gives `card_id: undefined`, so it is not sent as the id of a card.
 */
const paymentQueries = ({ amount, cardId }: RialPayment) => ({
  amount,
  card_id: cardId || undefined,
  client: 'native_app',
});

/** The user's bank cards and deposit methods. */
export const userCardOperations = {
  // The only operation here that chooses its own base URL; keep that setting when changing the
  // shared options.
  getCreditCards: () =>
    chapar.sendChapar(GET_CREDIT_CARDS_EP, {
      ...GET,
      baseUrlType: 'API_MAIN_API_URL_V1',
      dto: getCreditCardsDTO,
    }),

  /** Hides or shows a reviewed card; `deletePendingCreditCard` is for cards under review. */
  toggleCreditCardStatus: ({ id }: { id: number }) =>
    chapar.sendChapar(TOGGLE_CREDIT_CARD_STATUS_EP, {
      ...POST,
      body: { id: String(id) },
      callOnFail: true,
    }),

  // The id goes out as text, as in `toggleCreditCardStatus`: 12 is sent as '12'.
  deletePendingCreditCard: ({ id }: { id: number }) =>
    chapar.sendChapar(DELETE_PENDING_CREDIT_CARD_EP, {
      ...POST,
      body: { id: String(id) },
      callOnFail: true,
    }),

  /** Returns the owner and bank of a card number, to be confirmed before the card is added. */
  getCreditCardInfo: ({ cardNumber }: { cardNumber: string }) =>
    chapar.sendChapar(GET_CREDIT_CARD_INFO_EP, {
      ...POST,
      readsOnly: true,
      body: { card_number: cardNumber },
      callOnFail: true,
      dto: getCreditCardInfoDTO,
    }),

  // Sends only the number; the owner and bank shown beforehand by `getCreditCardInfo` are not
  // passed along. The result carries the server's description as `message`.
  addCreditCard: ({ cardNumber }: { cardNumber: string }) =>
    chapar.sendChapar(ADD_CREDIT_CARD_EP, {
      ...POST,
      body: { card_number: cardNumber },
      callOnFail: true,
      dto: addCreditCardDTO,
    }),

  // A POST because the network ids travel in the body, but it changes nothing, hence `readsOnly`.
  // The endpoint takes a list, so the one id is wrapped in an array.
  getUserNetworkAddress: ({ networkId }: { networkId: number }) =>
    chapar.sendChapar(GET_USER_NETWORK_ADDRESSES_EP, {
      ...POST,
      readsOnly: true,
      body: { networks: [networkId] },
      dto: getUserNetworkAddressDTO,
    }),

  // Has no `dto`, so the answer does not go through `getUserNetworkAddressDTO` and its memo check.
  // Use `getUserNetworkAddress` to read the address in the app's form.
  createUserNetworkAddress: ({
    currencyId,
    networkId,
  }: {
    currencyId: number;
    networkId: number;
  }) =>
    chapar.sendChapar(CREATE_USER_NETWORK_ADDRESSES_EP, {
      ...POST,
      body: { currency_id: currencyId, network_id: networkId },
    }),

  /** Returns the link to a bank's payment page. Nothing is paid yet, hence `readsOnly`. */
  createRialPayment: (payment: RialPayment) =>
    chapar.sendChapar(
      { url: CREATE_RIAL_PAYMENT_EP, queries: paymentQueries(payment) },
      { ...POST, readsOnly: true, dto: createRialPaymentDTO },
    ),

  // Takes the same payment as `createRialPayment`, but the result is `paymentLink` instead of
  // `url`.
  createGatewayDepositPayment: (payment: RialPayment) =>
    chapar.sendChapar(
      { url: CREATE_GATEWAY_DEPOSIT_PAYMENT, queries: paymentQueries(payment) },
      { ...POST, readsOnly: true, dto: createGatewayPaymentDTO },
    ),

  getPaymentListId: () =>
    chapar.sendChapar(GET_PAYMENT_ID_LIST_EP, { ...GET, dto: getPaymentIdListDTO }),

  // The members go into the body under their own names, so renaming one in `PaymentIdRequest` also
  // changes the request.
  createPaymentId: ({ userFullName, userMobile, userCardNumber, userIban }: PaymentIdRequest) =>
    chapar.sendChapar(CREATE_PAYMENT_ID_EP, {
      ...POST,
      body: { userFullName, userMobile, userCardNumber, userIban },
      callTimingFn: true,
    }),
};
