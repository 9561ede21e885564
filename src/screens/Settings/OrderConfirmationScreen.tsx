import { useOrderConfirmationPrefs } from '#/data/device/preferences';
import { useText } from '#/data/device/useText';
import { ScreenWrapper } from '#/layouts';
import { OrderTypeList } from './OrderTypeList';

const OrderConfirmationView = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useOrderConfirmationPrefs();
  const { LIMIT, MARKET } = pref;
  return (
    <OrderTypeList
      description={text('orderConfirmDesc')}
      flags={{ LIMIT, MARKET }}
      onToggle={togglePref}
    />
  );
};

export const OrderConfirmationScreen = () => (
  <ScreenWrapper fullScreen topSpace>
    <OrderConfirmationView />
  </ScreenWrapper>
);
