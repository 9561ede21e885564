/*
 * Connects the order cancellation preference to OrderTypeList. The whole preference is passed as
 * `flags`, so each key it contains gets a checkbox row of its own.
 */
import { useOrderCancelationPrefs } from '#/data/app/preferences';
import { useText } from '#/data/ui/useText';
import { ScreenWrapper } from '#/layouts';
import { OrderTypeList } from './OrderTypeList';

const OrderCancellationView = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useOrderCancelationPrefs();
  return (
    <OrderTypeList description={text('cancelConfirmDesc')} flags={pref} onToggle={togglePref} />
  );
};

export const OrderCancellationScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <OrderCancellationView />
  </ScreenWrapper>
);
