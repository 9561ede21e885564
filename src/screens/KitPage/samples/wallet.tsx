/*
 * Renders samples of the wallet overview, transfer cards and transfer actions. The overviews step
 * through value, loading and error states, and both cards show the same fixed transfer, so
 * differences between them come from the variant alone.
 */
import {
  TransactionButtons,
  TransferCard,
  TransferModal,
  WalletOverview,
  WalletOverviewLoading,
} from '#/components';
import { SvView } from '#/kit';
import { AccountTransaction } from '#/models/accountTransaction';
import { GlobalStyles } from '#/theme/globalStyles';
import { Sample } from '../Sample';

/**
 * Negative, so the overviews that receive it also show how a minus sign is laid out.
 */
const TOTAL = -1_234_567;

/**
 * The amounts are strings, unlike the numeric ids. The debt of 7 is larger than the total of 5, so
 * the two can't be mistaken for each other on a card.
 */
const transfer = new AccountTransaction({
  id: 1,
  currencyId: 9,
  txId: 'Transfer_1',
  txType: 'TRANSFER',
  createdAt: '2026-03-20T10:00:00Z',
  updatedAt: '2026-03-20T10:00:00Z',
  total: '5',
  debt: '7',
  interest: '0',
  phase: 'COMMIT',
  balanceAction: 'ADD',
});

export const Wallet = () => (
  <>
    <Sample name="WalletOverview">
      <WalletOverview title="showQuote" value={TOTAL} showQuote />
      <WalletOverview title="showRialValue" value={TOTAL} showQuote showRialValue />
      <WalletOverview title="loading" loading />
      <WalletOverview title="error" error showQuote />
      <WalletOverview
        title="secondValue"
        value={TOTAL}
        showQuoteSelect={false}
        valuePostfixText="BTC"
        secondValue="12.5 USDT"
      />
      <WalletOverviewLoading />
    </Sample>
    <Sample name="TransferCard">
      <TransferCard transfer={transfer} />
      <TransferCard transfer={transfer} variant="detailed" />
    </Sample>
    <Sample name="TransferModal, TransactionButtons">
      <TransferModal />
      <SvView style={GlobalStyles.flexRow}>
        <TransferModal variant="button" currencyId={9} buttonProps={{ withPaddingX: true }} />
      </SvView>
      <TransactionButtons />
    </Sample>
  </>
);
