/*
 * Draws a pressable row with the label and quoted total of one account type, and owns the note
 * that isolated margin opens instead of a page. The accounts list and the legend of the header
 * chart both use it, the latter adding a color dot as a child. The account type alone decides what
 * a press does.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PrivateText } from '#/components';
import type { AccountType } from '#/constants/enums';
import { useQuoteFund } from '#/data/money/quoteFund';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvModal, SvPressable, SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import type { UserFundDetail } from '#/models/userFundDetail';
import { GlobalStyles } from '#/theme/globalStyles';
import { accountLabel } from './accountLabel';

type WalletAccountItemProps = {
  userFundDetail: UserFundDetail;
  valueTextProps?: Partial<SvTextProps>;
  style?: StyleProp<ViewStyle>;
  /** Rendered before the label. */
  children?: ReactNode;
};

/**
 * The total of one account type. A press opens the wallet of that account, or for isolated margin a
 * note.
 */
export const WalletAccountItem = ({
  userFundDetail: { accountType, name, total },
  valueTextProps,
  style,
  children,
}: WalletAccountItemProps) => {
  const text = useText({ namespace: 'wallet' });
  const { navigate, navigateWalletScreen } = useAppNavigation();
  const { value, symbol } = useQuoteFund(total);
  const note = useOpenClose();

  // The Record type requires an entry for each account type, so a new one cannot be forgotten
  // here. CROSS_MARGIN, for example, opens the 'MARGIN' wallet screen. At run time the optional
  // call below makes a press on an unlisted type do nothing.
  const open: Record<`${AccountType}`, () => void> = {
    MAIN: () => navigateWalletScreen('SPOT'),
    CROSS_MARGIN: () => navigateWalletScreen('MARGIN'),
    BOT: () => navigateWalletScreen('BOT'),
    // The funds belong to the individual positions, so there is no wallet page: a note says where
    // to find them.
    ISOLATED_MARGIN: note.onOpen,
    STAKING: () => navigate('STAKING'),
  };

  // The caller's style comes last in the array, so it can replace the default padding, as the
  // chart legend does with px0. The modal belongs to each row but opens only through the isolated
  // margin entry.
  return (
    <>
      <SvPressable
        touchable
        testID={`account-${accountType}`}
        onPress={() => open[accountType]?.()}
        style={[
          GlobalStyles.flexRowStart,
          GlobalStyles.gp2,
          GlobalStyles.px4,
          { minHeight: 48 },
          style,
        ]}
      >
        {children}
        <SvText fitView variant="body1-regular" style={GlobalStyles.flex1}>
          {accountLabel(text, accountType, name)}
        </SvText>
        <PrivateText ltr variant="body2-medium" {...valueTextProps}>
          {`${value} ${symbol}`}
        </PrivateText>
      </SvPressable>
      <SvModal
        open={note.open}
        onClose={note.onClose}
        enableDynamicSizing
        withNoticeButton
        containerStyle={GlobalStyles.px4}
      >
        <SvText variant="subtitle2-regular" style={GlobalStyles.mb4}>
          {text('walletNote')}
        </SvText>
      </SvModal>
    </>
  );
};
