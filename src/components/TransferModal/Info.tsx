/*
 * Shows two figures of the source wallet, read from the modal's context, so it has to be rendered
 * inside that provider. Each figure has its own source and its own loading state, and a
 * placeholder stands in for a figure that isn't known yet.
 */
import { KeyValue, type KeyValueProps } from '#/components/KeyValue/KeyValue';
import { AccountType } from '#/constants/enums';
import { EMPTY_STRING } from '#/constants/identifiers';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { addComma } from '#/utils/numberUtils';
import { useTransferModalContext } from './TransferModalContext';

/**
 * The props are spread last, so they override these defaults. The minimum height applies to both
 * rows.
 */
const Row = (props: KeyValueProps) => (
  <KeyValue
    labelProps={{ variant: 'subtitle2-regular' }}
    infoType="modal"
    style={{ minHeight: 24.5 }}
    {...props}
  />
);

/** The transferable amount of the source wallet, and the amount that is locked in orders. */
export const Info = () => {
  const text = useText({ namespace: 'margin' });
  const {
    watch,
    currency,
    fundData,
    fundLoading,
    maxTransfer,
    maxTransferLoading,
    isMaxTransferKnown,
  } = useTransferModalContext();
  // The source wallet decides what the first row waits for: the maximum has its own request for
  // cross margin, while for the spot wallet the loading state of the balance counts. The
  // explanation is also shown for cross margin alone.
  const isMargin = watch('accounts').sourceAccount === AccountType.CROSS_MARGIN;
  const symbol = currency.symbol.toUpperCase();
  return (
    <SvView style={GlobalStyles.gp1}>
      <Row
        label={text('wallet.transfer.transferable')}
        value={
          isMaxTransferKnown
            ? addComma(maxTransfer, { precision: currency.precision })
            : EMPTY_STRING
        }
        postfix={symbol}
        loading={isMargin ? maxTransferLoading : fundLoading}
        info={isMargin ? text('wallet.transfer.transferableInfo') : undefined}
      />
      <Row
        label={text('wallet.table.inTransaction')}
        value={fundData?.inOrderStr() ?? EMPTY_STRING}
        postfix={symbol}
        loading={fundLoading}
      />
    </SvView>
  );
};
