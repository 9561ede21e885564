/**
 * English texts shared across the app: the main section names, the name of the language itself,
 * and short notices grouped under `messages` and `netInfo`, whose texts are reached by nested keys
 * such as `messages.exit`.
 */
export default {
  home: 'Home',
  markets: 'Markets',
  trade: 'Trade',
  wallet: 'Wallet',
  profile: 'Profile',
  lang: 'English',
  copied: 'Copied!',
  messages: {
    exit: 'To exit, click the back button again',
    vpn: 'For a better user experience, please turn off your VPN.',
  },
  netInfo: { noConnection: 'No Internet connection' },
};
