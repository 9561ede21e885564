export { useWalletMarginContext, WalletMarginProvider } from './WalletMarginContext';
