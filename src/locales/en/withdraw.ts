/**
 * Holds the English texts about withdrawals, read by key paths such as 'warnings.3' or
 * 'internal.info.phone'. fillValues replaces the {{name}} placeholders and leaves nothing for a
 * missing value: withdrawMin with minAmount 5 and symbol 'BTC' becomes 'The minimum withdraw
 * amount is <0>5 BTC</0>.' Numbered tags such as <0> pick the component at that index, so a new
 * number needs a matching change where the text is drawn. Amounts written into sentences can't be
 * filled in: the 230 mg fee, the 10% tax and the 72 hours each occur in several entries, which
 * have to be changed together to agree.
 */
export default {
  rialWithdraw: 'Rial',
  cryptoWithdraw: 'Cryptocurrency',
  internalWithdraw: 'Internal',
  maxAvailable: 'Maximum Balance',
  rial: 'Withdraw Rial',
  crypto: 'Withdraw Cryptocurrency',
  amount: 'Withdraw Amount',
  maxAmount: 'Maximum amount of withdrawal is <0>20,000,000,000</0> Rials',
  requestWithdrawal: 'Request Withdrawal',
  paymentId: 'Payment ID Withdrawal',
  cycleInfo: 'Paya Cycle Info',
  currencyName: 'Cryptocurrency Name',
  accountOwner: 'Account Owner',
  destinationCard: 'Destination Card',
  transactionDetails: 'Transaction Details',
  nationalCode: 'National ID',
  phoneNumber: 'Phone Number',
  commodityWithdrawAmount: 'The withdrawal amount must be in exact multiples of {{value}}.',
  commodityEqualAmount: 'Equivalent to: {{value}} grams of {{name}}',
  commodityWithdrawKyc:
    "To withdraw {{name}}, you must first complete Sorvena's special verification.",
  commodityWithdrawConfirmFields: {
    currency: 'Cryptocurrency Name',
    fullName: 'Full Name',
    phoneNumber: 'Mobile Number',
    nationalCode: 'National ID',
    amount: 'Amount',
    commission: 'Withdrawal Fee',
    commissionValue: '230 mg',
    silverCommissionValue: '10% tax',
  },
  commodityCommission: {
    gold: 'The physical delivery fee for Kestro is equal to the Rial value of 230 mg of Kestro at the time of bullion delivery and will be charged in cash upon delivery.',
    silver:
      'The physical delivery of silver includes a 10% tax, which will be collected in cash at the time of physical delivery.',
  },
  commodityWithdrawConfirmText:
    'After confirmation, our team will contact you within the next 72 hours to arrange the delivery of {{name}} bullion.',
  withdrawConfirmedTitle: 'Withdrawal Request Confirmed',
  withdrawConfirmedButton: 'Got it',
  withdrawConfirmedSuccess: 'Your {{name}} withdrawal request has been registered.',
  withdrawConfirmedText:
    'Our team will call you <0>within the next 72 hours</0> to arrange the time and place for delivering your {{name}} bullion.',
  address: 'Destination Address',
  addressPlaceholder: 'Wallet Destination Address',
  withdrawMin: 'The minimum withdraw amount is <0>{{minAmount}} {{symbol}}</0>.',
  internalWithdrawMin:
    'The minimum withdrawal amount for this currency is <0>{{minAmount}} {{symbol}}</0>.',
  withdrawMinRial: 'The minimum withdraw amount is <0>{{minAmount}} {{symbol}}</0>.',
  withdrawFee: 'The withdraw fee is <0>{{withdrawFee}} {{symbol}}</0>.',
  confirmWithdrawal: 'Confirm Withdrawal',
  confirmButton: 'Confirm & Withdraw',
  seeWithdrawals: 'See my withdrawals',
  askedBefore:
    'You have asked for this same withdrawal before, and it may have been made. Look at your withdrawals before you send it again.',
  rialWithdrawKyc:
    'You need to complete your authentication process and upgrade to Base status in order to withdraw Rials.',
  cryptoWithdrawKyc:
    'You need to complete your authentication process and upgrade to Pro status in order to withdraw Cryptocurrency.',
  cryptoKycGA:
    'You need to complete your authentication process and upgrade to Pro status, as well as activating your Google Authenticator (and waiting for 24hrs)  in order to withdraw Cryptocurrency.',
  cryptoGA: 'Dear user, cryptocurrency withdrawals require activating Google Authenticator.',
  cryptoGA24Hour:
    'Dear user, withdrawal of digital currency requires 24 hours of Google Authenticator activation.',
  unavailable: 'Withdrawal of {{currency}} is currently not active.',
  memo: 'Memo (Memo / Tag / Comment)',
  memoPlaceholder: 'Memo / Tag / Comment',
  noMemo: 'Without memo',
  memoChoice: {
    question: 'This address is saved with another memo. Which one should be sent?',
    saved: 'Saved',
    typed: 'Typed',
  },
  sheba: 'Sheba Number',
  faq: 'FAQ',
  suspendedNetwork: 'This network is currently unavailable',
  networkSelectionWarning:
    'Make sure the withdrawal address and selected network match and that the destination platform supports it; otherwise, your assets may be lost.',
  destinationSheba: 'Destination Sheba Number',
  target: 'Destination Account',
  guide: 'Guide',
  commodityGuideTitle: '{{name}} Withdrawal Guide',
  cancelWithdraw: 'Cancel Withdraw',
  selectAddress: 'Select Address',
  GAConfirm: 'Two-Factor Authentication Code',
  invalidAddress: 'Please select another address compatible with the cryptocurrency {{currency}}.',
  addressAndNetworkIncompatibilityError:
    'The selected address and network are not active for this cryptocurrency.',
  selectCurrencyFirst: 'Select cryptocurrency first, please.',
  currencyHasChanged: 'The selected cryptocurrency has changed to match the chosen address.',
  activateWhitelistDialogText:
    "You previously disabled the 'Secure Addresses' feature. To use it again, you must enable this option first.",
  activateWhitelistDialogTitle: 'Enable Secure Addresses',
  withdrawalMethod: 'Withdraw Method',
  withdrawalMethodValue: 'White Addresses',
  withdrawalMethodValueNormal: 'Normal',
  whitelistQuizButtonText: 'Confirm and Continue',
  saveFavoriteAddress: 'Save favorite address',
  saveFavoriteAddressQuestion: 'Do you want to save this address to use later?',
  saveAddressSuccessText: 'Address {{addressName}} is successfully saved to addresses list.',
  saveAddressFailText: 'Error in saving address!',
  networkChangeWarning: 'The network has been changed to match the selected address.',
  currencyGuide: {
    tipOne: 'Enter the <0>cryptocurrency</0> and the <0>amount</0> you want to withdraw.',
    tipTwo: "Enter the <0>recipient's wallet address</0>.",
    tipThree: 'Enter the <0>one-time confirmation code</0> sent to your mobile number.',
    tipFour: 'Your request then waits in the withdrawal queue to be reviewed.',
  },
  internalGuide: {
    tipOne: 'Enter the cryptocurrency and the amount you want to withdraw.',
    tipTwo:
      "Enter the recipient's <0>mobile number</0>, <0>email</0> or <0>user ID</0>; any one of them is enough.",
    tipThree: 'Review the withdrawal details and confirm them.',
    tipFour: 'Enter the one-time code sent to your mobile phone.',
  },
  commodityGuide: {
    gold: {
      tipOne: 'Enter the <0>Kestro</0> amount you want to withdraw.',
      tipTwo:
        'Press “Request Withdrawal”, then check and confirm your <0>national ID, full name, mobile number and amount</0>.',
      tipThree:
        'Our team will call you <0>within 72 hours</0> to agree on the time and place of the bullion delivery.',
      tipFour:
        'You receive the bullion in person and pay the delivery fee on site in cash: <0>the Rial value of 230 mg of Kestro</0> at the time of delivery.',
    },
    silver: {
      tipOne: 'Enter the <0>silver token</0> amount you want to withdraw.',
      tipTwo:
        'Press “Request Withdrawal”, then check and confirm your <0>national ID, full name, mobile number and amount</0>.',
      tipThree:
        'Our team will call you <0>within 72 hours</0> to agree on the time and place of the bullion delivery.',
      tipFour:
        'You receive the bullion in person and pay the delivery cost on site in cash: <0>a 10% tax</0>.',
    },
  },
  commission: {
    t: 'Withdrawal Fee',
    q: 'What is the withdrawal fee?',
    a: 'The withdrawal fee is associated with the network you have selected for the transfer and varies depending on network congestion and blockchain transaction costs.',
    rial: 'The withdrawal fee is related to banking transaction costs.',
  },
  received: {
    t: 'Received Amount:',
    q: 'What is the received amount?',
    a: {
      rial: 'The received amount is equal to the withdrawn amount after deducting the bank commission.',
      other: 'The received amount is equal to the withdrawn amount after deducting the fee.',
    },
  },
  warnings: {
    d: 'Description:',
    t: 'Warnings:',
    1: 'To withdraw cryptocurrency, your IP must be in Iran.',
    2: 'Strictly avoid transferring any funds to unknown accounts. Otherwise, you will be held responsible for any resulting criminal activity.',
    3: 'The minimum withdrawal amount is <0>{{value}}</0>.',
    4: 'For more information about the <0>daily withdrawal limit</0>, click <1>here</1>.',
    5: "Please ensure that the identifier is entered correctly. Entering the identifier incorrectly may result in financial loss or delays in receiving funds, which will be the user's responsibility.",
    6: 'Be cautious when selecting the withdrawal network and ensure that the destination wallet supports the chosen network.',
    7: 'The minimum withdrawal amount for this cryptocurrency is <0>10,000 KESTRO</0>.',
    8: 'The 18K Kestro withdrawal fee is equal to 3% of its Rial value at the time of physical delivery and will be collected in cash upon delivery.',
    9: 'The withdrawal amount must be in exact multiples of 10,000, such as 20,000, 30,000, etc.',
    10: 'In-person delivery is only available in <0>Tehran</0> and only to the account holder upon presentation of identification documents.',
    11: 'Please enter the internal withdrawal destination information (mobile number / email / user ID) carefully, as in case of a transfer to the wrong destination, the transferred cryptocurrency <0>cannot</0> be recovered.',
    12: 'Strictly avoid depositing any funds into the accounts of unknown individuals. Otherwise, you will be held responsible for any resulting criminal activity.',
    contract:
      'Please note that the <1>contract address</1> for this token on this network ends with "<0>{{contract}}</0>".',
  },
  faqList: {
    rial: {
      1: 'Why has my Rial withdrawal not arrived?',
      2: 'What are the limits for Rial deposits and withdrawals?',
    },
    crypto: {
      1: 'How can I follow my cryptocurrency withdrawal?',
      2: 'What does each withdrawal status mean?',
      3: 'What is the minimum cryptocurrency withdrawal?',
    },
    commodity: {
      gold: {
        1: 'How much is the delivery fee for physical gold?',
        2: 'How much Kestro do I need to have gold delivered?',
        3: 'How do I receive my gold?',
      },
      silver: {
        1: 'How is the price of the silver token set?',
        2: 'What is the silver token?',
        3: 'What are the advantages of the silver token over physical silver?',
      },
    },
  },
  limit: {
    t: 'Withdrawal Limit in 24 Hours:',
    d: 'The amount withdrawn in the past 24 hours is {{used}} Rial out of {{maxLimit}} Rial.',
  },
  inactive: {
    empty: 'Withdrawals for this cryptocurrency are inactive.',
    temporarily: 'This network is temporarily inactive.',
    permanently: 'This network is unavailable.',
  },
  internal: {
    d: 'Internal Withdrawal',
    m: 'Internal',
    fee: 'Internal withdrawal is <0>free of charge</0>.',
    confirm: 'Confirm Internal Withdrawal',
    destination: 'Internal Withdrawal Destination',
    commission: 'Fee',
    approach: { label: 'Withdrawal Method', value: 'Internal Transfer' },
    infoType: { phone: 'Mobile Number', email: 'Email', sId: 'User ID (SID)' },
    info: {
      phone: "Sorvena user's mobile number",
      email: "Sorvena user's email address",
      sId: "Sorvena user's ID",
    },
    invalidPhone: 'The entered phone number is not valid!',
    invalidEmail: 'The entered email is not valid!',
    invalidSid: 'The SID is not valid!',
  },
};
