/*
 * Draws the bar between the margin wallet's header and its rows, with a title, the risk ratio and
 * the filter button. The filters open in a modal whose checkboxes toggle values of the wallet's
 * context. The list reads the same values, so a change takes effect while the modal is still open.
 */
import { memo } from 'react';
import { RiskRatio } from '#/components';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvCard, SvCheckbox, SvIconButton, SvModal, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { useWalletMarginContext } from './WalletMarginContext';

/**
 * The two filters are independent. With both on, a fund has to pass each of them to be listed. The
 * button's icon is small, so hitSlop adds 14 to the touch area on every side.
 */
const OptionsModal = () => {
  const text = useText({ namespace: ['wallet', 'margin'] });
  const { open, onOpen, onClose } = useOpenClose();
  const { hideSmallFunds, onToggleHideSmallFunds, showDebts, onToggleShowDebts } =
    useWalletMarginContext();
  return (
    <>
      <SvIconButton
        icon="page_info"
        size={16}
        hitSlop={14}
        aria-label={text('filter')}
        onPress={onOpen}
      />
      <SvModal open={open} onClose={onClose} title={text('filter')} enableDynamicSizing>
        <SvView style={[GlobalStyles.px4, GlobalStyles.pb4, GlobalStyles.gp6]}>
          <SvCheckbox
            label={text('hideAssets')}
            value={hideSmallFunds}
            onChange={onToggleHideSmallFunds}
          />
          <SvCheckbox
            label={text('wallet.showDebtsOnly')}
            value={showDebts}
            onChange={onToggleShowDebts}
          />
        </SvView>
      </SvModal>
    </>
  );
};

/**
 * Takes no props, so the memo spares it the renders of the list. Changes of the context reach the
 * modal directly.
 */
export const WalletMarginActionBarView = memo(() => {
  const text = useText({ namespace: 'wallet' });
  return (
    <SvCard style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2, GlobalStyles.mt2]}>
      <SvText variant="body2-regular" color="textTitle">
        {text('yourAssetsTitle')}
      </SvText>
      <SvView style={[GlobalStyles.flexRowEnd, GlobalStyles.gp3]}>
        <RiskRatio />
        <OptionsModal />
      </SvView>
    </SvCard>
  );
});
