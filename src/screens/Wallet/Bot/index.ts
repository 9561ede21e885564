export { useWalletBotContext, WalletBotProvider } from './WalletBotContext';
