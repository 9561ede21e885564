/*
 * Puts the three address lists into a tab view and shares the settings of the address book with
 * them through a context. Each tab shows its list only if the user's authenticator is on, and a
 * warning otherwise. The action beside the tabs depends on `usage`: a withdrawal gets a link to
 * the address book's page, while the page itself gets the choice of a type for a new address.
 */
import { useMemo } from 'react';
import type { AddressListType } from '#/data/money/addresses';
import { useUser } from '#/data/person/user';
import { useText } from '#/data/ui/useText';
import { NARROW_TAB_STYLE, useIsNarrow } from '#/data/ui/window';
import { SvButton2, SvTabView } from '#/kit';
import type { AddressTypeEnum } from '#/services/withdraw/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { ActivateGAWarning } from './ActivateGAWarning';
import { AddressBookContext, type AddressBookValue } from './AddressBookContext';
import { AddressListTab } from './AddressListTab';
import { SelectAddressType } from './SelectAddressType';

/**
 * These values are also the paths of the tabs, which is why the path reported by the tab view can
 * be cast back to this type.
 */
const TABS: AddressListType[] = ['all', 'whitelist', 'favorite'];
const LEAST_TAB_WIDTH = 52;

type AddressManagementContainerProps = Omit<AddressBookValue, 'usage'> & {
  usage?: AddressBookValue['usage'];
  /** The selected tab. Changing this value switches the tab. */
  tab?: AddressListType;
  onTabChange?: (tab: AddressListType) => void;
  /** Called with the type of the address to create. Not used with `usage` "withdraw". */
  onNavigate?: (type: AddressTypeEnum) => void;
};

/**
 * The check is made inside each tab, so the tab bar stays visible with the warning. A missing
 * status counts as off.
 */
const Tab = ({ type }: { type: AddressListType }) => {
  const text = useText({ namespace: 'addresses' });
  const { twoFaStatus } = useUser();
  return twoFaStatus?.isGAuthEnable ? (
    <AddressListTab type={type} />
  ) : (
    <ActivateGAWarning hintMessage={text('activateGA')} />
  );
};

export const AddressManagementContainer = ({
  tab = 'all',
  onTabChange,
  usage = 'address-management',
  onNavigate,
  ...book
}: AddressManagementContainerProps) => {
  const text = useText({ namespace: 'addresses' });
  const isNarrow = useIsNarrow();
  // Depends on the texts alone, so the elements keep their identity when the currency or the
  // network changes. Pass further values to the tabs through the context: as props set here they
  // would go stale unless they were added to the dependencies.
  const tabs = useMemo(
    () => TABS.map((type) => ({ path: type, title: text(type), component: <Tab type={type} /> })),
    [text],
  );
  // The context value is a new object on each render, so the components that read it render again
  // together with this one.
  return (
    <AddressBookContext value={{ ...book, usage }}>
      <SvTabView
        isV2
        autoWidth
        autoScroll
        scrollEnabled
        tabs={tabs}
        defaultActiveTab={tab}
        onChange={(path) => onTabChange?.(path as AddressListType)}
        tabBarViewControllerProps={{
          tabStyle: isNarrow ? NARROW_TAB_STYLE : { minWidth: LEAST_TAB_WIDTH },
        }}
        action={
          usage === 'withdraw' ? (
            <SvButton2
              size="sm"
              variant="link"
              onPress={() => book.onNavigationToAddressList?.('all')}
            >
              {text('edit')}
            </SvButton2>
          ) : (
            <SelectAddressType usage={usage} onNavigate={(type) => onNavigate?.(type)} />
          )
        }
        style={GlobalStyles.flex1}
        contentContainerStyle={[GlobalStyles.flex1, GlobalStyles.pt4]}
      />
    </AddressBookContext>
  );
};
