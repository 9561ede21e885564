/*
 * Shows the app bar in four arrangements: title left out, first screen with icon actions, custom
 * nodes at both ends, and own content as children. The stub route and navigation objects replace a
 * real navigator, so the samples can be pressed without leaving the page.
 */
import { SvButton2, SvTextInput } from '#/kit';
import { SvAppbar } from '#/layouts';
import { Sample } from '../Sample';

/**
 * Shared by the four bars; in the first sample no title is passed, so this name is all the bar
 * gets to build one from.
 */
const route = { name: 'NOTIFICATIONS' };
const inStack = { canGoBack: () => true, goBack: () => {} };
/**
 * Differs from inStack just in canGoBack, so it isolates how the bar looks when there is no screen
 * to return to.
 */
const firstScreen = { canGoBack: () => false, goBack: () => {} };

export const Headers = () => (
  <>
    <Sample name="SvAppbar title of the route">
      <SvAppbar route={route} navigation={inStack} />
    </Sample>
    <Sample name="SvAppbar first screen, actions, transparent">
      <SvAppbar
        transparent
        route={route}
        navigation={firstScreen}
        title="سفارش‌های من"
        actions={[{ icon: 'filter_alt' }, { icon: 'list_alt' }]}
      />
    </Sample>
    <Sample name="SvAppbar startSlot, actionsNode">
      <SvAppbar
        route={route}
        navigation={inStack}
        title="BTC/USDT"
        startSlot={
          <SvButton2 size="xsm" variant="text">
            start
          </SvButton2>
        }
        actionsNode={
          <SvButton2 size="xsm" variant="text">
            end
          </SvButton2>
        }
      />
    </Sample>
    <Sample name="SvAppbar own content">
      <SvAppbar noBack noAction noContent route={route} navigation={inStack}>
        <SvTextInput startIcon="search" placeholder="جستجو" size="sm" />
      </SvAppbar>
    </Sample>
  </>
);
