/*
 * Renders the menu button of the trade page and the two modals behind it: one with actions, the
 * other with the pickers for the chart and order form layouts. Each modal has its own open state,
 * and the layout action opens the second while it closes the first. Withdrawal and deposit depend
 * on the login, so they share one wrapper that closes the menu and then picks the destination.
 */
import { FavIcon, LoginChecker } from '#/components';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvActionButton, SvIconButton, SvModal, SvView } from '#/kit';
import { GlobalStyles, HIT_SLOP_SIZE } from '#/theme/globalStyles';
import { ChartLayoutSelect, SubmitOrderLayoutSelect } from './layoutPickers';

/**
 * The currency goes to the withdrawal and deposit pages, the pair only to FavIcon.
 */
type OptionsModalProps = { pairId: number; currencyId: number };

/** The menu of the trade page: more actions for the displayed market, and the layout settings. */
export const OptionsModal = ({ pairId, currencyId }: OptionsModalProps) => {
  const text = useText({ namespace: 'trade' });
  const isLoggedIn = useIsLoggedIn();
  const { navigate } = useAppNavigation();
  const options = useOpenClose();
  const layout = useOpenClose();

  // Returns a press handler, so nothing runs during rendering. The menu closes in both cases; a
  // guest then goes to LOGIN_SIGNUP and open is not called.
  const leave = (open: () => void) => () => {
    options.onClose();
    if (isLoggedIn) open();
    else navigate('LOGIN_SIGNUP');
  };
  const withdraw = { screen: 'CRYPTO_WITHDRAW', tab: 'CRYPTO_WITHDRAW', currencyId } as const;
  const deposit = { screen: 'CRYPTO_DEPOSIT', tab: 'CRYPTO_DEPOSIT', currencyId } as const;

  return (
    <>
      <SvIconButton icon="more_vert" size={24} hitSlop={HIT_SLOP_SIZE} onPress={options.onOpen} />
      <SvModal enableDynamicSizing noHeader open={options.open} onClose={options.onClose}>
        <SvView style={[GlobalStyles.flexRowAround, GlobalStyles.px4, GlobalStyles.pt6]}>
          <SvActionButton
            title={text('withdraw')}
            icon="arrow_circle_down_Fill"
            onPress={leave(() => navigate('WITHDRAW', withdraw))}
          />
          <SvActionButton
            title={text('deposit', { isCommon: true })}
            icon="arrow_circle_up_Fill"
            onPress={leave(() => navigate('DEPOSIT', deposit))}
          />
          <SvActionButton
            title={text('layout')}
            icon="space_dashboard_Fill"
            onPress={() => {
              layout.onOpen();
              options.onClose();
            }}
          />
          <FavIcon pairId={pairId} variant="action" />
          <LoginChecker>
            <SvActionButton
              title={text('headerTable.fee')}
              icon="heap_snapshot_multiple_Fill"
              onPress={() => {
                // This button doesn't go through leave, so it has to close the menu itself, or the
                // modal would stay open while the app navigates.
                options.onClose();
                navigate('COMMISSIONS');
              }}
            />
          </LoginChecker>
        </SvView>
      </SvModal>
      <SvModal enableDynamicSizing noHeader open={layout.open} onClose={layout.onClose}>
        <SvView style={[GlobalStyles.px4, GlobalStyles.pt6, GlobalStyles.gp6]}>
          <ChartLayoutSelect onPress={layout.onClose} />
          <SubmitOrderLayoutSelect onPress={layout.onClose} />
        </SvView>
      </SvModal>
    </>
  );
};
