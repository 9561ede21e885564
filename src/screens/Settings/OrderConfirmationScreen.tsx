/*
 * Connects the order confirmation preference to OrderTypeList.
 */
import { useOrderConfirmationPrefs } from '#/data/app/preferences';
import { useText } from '#/data/ui/useText';
import { ScreenWrapper } from '#/layouts';
import { OrderTypeList } from './OrderTypeList';

const OrderConfirmationView = () => {
  const text = useText({ namespace: 'settings' });
  const { pref, togglePref } = useOrderConfirmationPrefs();
  // OrderTypeList draws a row for each key it receives. Picking these two keeps other keys of the
  // preference off the page.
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
