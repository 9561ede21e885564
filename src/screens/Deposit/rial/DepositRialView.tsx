/*
 * Turns the available methods into tabs, each with its own view and a shared description that
 * follows the selection. The selected tab lives in the context, not here: a change is reported
 * through `setTab`, so that the footer and the provider's queries follow it.
 */
import { type ReactNode, useMemo } from 'react';
import { useText } from '#/data/ui/useText';
import { NARROW_TAB_STYLE, useIsNarrow } from '#/data/ui/window';
import { SvIcon, SvTabView, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { useDepositRialContext } from './DepositRialProvider';
import type { DepositMethod } from './depositMethods';
import { RialGatewayDepositView } from './gateway/RialGatewayDepositView';
import { AccountOrCardDeposit } from './manual/AccountOrCardDeposit';
import { RialIdDepositView } from './manual/RialIdDepositView';

/** Keeps the end of the page above the footer. */
const FOOTER_ROOM = 154;

/**
 * The record type demands a view for each method. The elements are created once, so a render of
 * the parent passes the same ones on, and the views update through their own state and the
 * context.
 */
const VIEWS: Record<DepositMethod, ReactNode> = {
  gateway: <RialGatewayDepositView />,
  'card-to-card': <AccountOrCardDeposit type="card" />,
  id: <RialIdDepositView />,
  'account-to-account': <AccountOrCardDeposit type="account" />,
};

/**
 * The method is part of the translation key, as in 'rialTypes.gateway.description'. A new or
 * renamed method therefore needs a matching title and description.
 */
const Description = ({ method }: { method: DepositMethod }) => (
  <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2, GlobalStyles.py3]}>
    <SvIcon name="info_Fill" size={18} active />
    <SvText color="textSecondary" style={GlobalStyles.flexShrink}>
      <RichText
        ns="deposit"
        i18nKey={`rialTypes.${method}.description`}
        components={[<SvText key="limit" variant="body2-bold" color="textSecondary" />]}
      />
    </SvText>
  </SvView>
);

export const DepositRialView = () => {
  const text = useText({ namespace: 'deposit' });
  const isNarrow = useIsNarrow();
  const { methods, tab, setTab } = useDepositRialContext();
  // The methods stay the same while the provider is mounted, so only a new `text` rebuilds the
  // list, not a change of tab.
  const tabs = useMemo(
    () =>
      methods.map((method) => ({
        path: method,
        title: text(`rialTypes.${method}.title`),
        component: VIEWS[method],
      })),
    [methods, text],
  );
  return (
    <SvView style={[GlobalStyles.p4, { paddingBottom: FOOTER_ROOM }]}>
      <SvTabView
        isV2
        autoWidth
        autoScroll
        scrollEnabled
        tabs={tabs}
        defaultActiveTab={tab}
        onChange={(path) => setTab(path as DepositMethod)}
        tabBarViewControllerProps={{ tabStyle: isNarrow && NARROW_TAB_STYLE }}
        fixComponent={<Description method={tab} />}
      />
    </SvView>
  );
};
