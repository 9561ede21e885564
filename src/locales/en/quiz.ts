/**
 * English texts for a quiz, with the shared labels and errors on top and one quiz, `whitelist`,
 * below them. Questions and options are keyed by number from 1, and a number is the only link
 * between an option's text and whatever refers to it. In all three questions option 1 is the "No"
 * answer, which leaves the responsibility with the user, and option 2 the "Yes" answer. Swapping
 * two option texts therefore changes what a chosen number means, and a translation has to keep the
 * same numbering.
 */
export default {
  trueAnswers: 'Correct answers',
  questionsError: 'Please enter the correct answer for all questions',
  conditionsError: 'Please read and accept the stated conditions',
  from: 'of',
  submit: 'Confirm and continue',
  whitelist: {
    title: 'Confirmation of Using Whitelisted Addresses',
    description: 'Please answer these questions to proceed.',
    questions: {
      1: {
        text: 'Does adding an address to the whitelist fully guarantee the security of my transactions?',
        options: {
          1: 'No, it only makes mistakes less likely; I remain responsible for my transactions.',
          2: 'Yes, every transaction to a whitelisted address is completely safe.',
        },
      },
      2: {
        text: 'Once I have approved my whitelisted addresses, is Sorvena responsible for the correctness of my transactions?',
        options: {
          1: 'No, I still have to review and confirm every transaction myself.',
          2: 'Yes, from then on Sorvena checks my transactions for me.',
        },
      },
      3: {
        text: 'If I send funds to a whitelisted address by mistake, is Sorvena liable?',
        options: {
          1: 'No, I confirm the transfer myself and Sorvena bears no liability.',
          2: 'Yes, Sorvena has to return the funds to me.',
        },
      },
    },
  },
};
