/**
 * English texts for registering, listing and deleting bank cards. `status` is keyed by a numeric
 * code, so a card's state can be looked up directly: -1 gives 'rejected', 0 'in progress' and 1
 * 'verified'. The key '-1' needs its quotes because a negative number can't be a bare property
 * name; 0 and 1 become string keys anyway, so all three are found the same way. A code outside
 * these three has no text.
 */
export default {
  add: 'Add New Card',
  desc1:
    'In order to deposit and withdraw Rials, the bank card must be in the name of the account holder.',
  desc2:
    'The card number is entered by the user and the rest of the information, including Sheba number, bank name and the name of the bank account holder, is automatically queried and confirmed by the system.',
  desc3:
    "If desired, by clicking on the trash can icon, it is possible to delete the registered bank card from the user's side",
  pending: 'Checking Information',
  calculateIban: 'Calculate Iban',
  addCard: 'Add Card',
  senderBank: 'Sender Bank',
  owner: 'Account Owner',
  bank: 'Bank',
  vandar: 'Internal Vandar',
  vandarType: 'Vandar',
  vandarId: 'Identifier',
  deleteConfirmation: 'Are you sure to delete the selected card?',
  delete: 'Delete Card Confirmation',
  selectCard: 'Select Card',
  noCard: 'No card has been registered',
  cardNumber: 'Card Number',
  shebaNumber: 'Sheba Number',
  status: { '-1': 'rejected', 0: 'in progress', 1: 'verified' },
};
