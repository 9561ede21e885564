/*
 * Lays out the bot creation page: a header with the market, three tabs, and the submit and
 * confirmation parts beside the scroll view, where the tabs share them. The active tab and the
 * market live in the create context. Switching either goes through the context's handlers, which
 * start the form over.
 */
import { useMemo } from 'react';
import { useWatch } from 'react-hook-form';
import { BotCreateHeader, MarketSelect } from '#/components';
import { BotCreationModesEnum } from '#/constants/enums';
import { useText } from '#/data/ui/useText';
import { SvTabView } from '#/kit';
import { FormScrollView } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { BotCreateAutoView } from './BotCreateAutoView';
import { BotCreateConfirmModal } from './BotCreateConfirmModal';
import { BotCreateLeaderBoardView } from './BotCreateLeaderBoardView';
import { BotCreateManualView } from './BotCreateManualView';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';
import { SubmitFormView } from './SubmitFormView';

const CreateHeader = () => {
  // `onPairChange` discards the entered values, but ignores a press on the market that is already
  // chosen.
  const { control, onPairChange } = useSpotGridCreateContext();
  const pairId = useWatch({ control, name: 'pairId' });
  return (
    <BotCreateHeader
      pairId={pairId}
      marketController={
        <MarketSelect
          variant="avatar"
          avatarProps={{ variant: 'secondary', disableLeverage: true }}
          pairId={pairId}
          onItemPress={onPairChange}
        />
      }
    />
  );
};

/**
 * The elements can be created once, outside any component, because they take no props and read
 * their state from hooks. The titles are translation keys.
 */
const TABS = [
  {
    path: BotCreationModesEnum.automatic,
    title: 'create.automatic',
    component: <BotCreateAutoView />,
  },
  {
    path: BotCreationModesEnum.manual,
    title: 'create.manual',
    component: <BotCreateManualView />,
  },
  {
    path: BotCreationModesEnum.selection,
    title: 'create.leaderBoard',
    component: <BotCreateLeaderBoardView />,
  },
] as const;

const FOOTER_HEIGHT = 73;

/**
 * Defined outside the component, so the tab view gets the same object at each render.
 */
const BAR = { indicatorColor: 'textTitle', variant: 'body1-regular' } as const;

export const BotCreateSpotGridView = () => {
  const text = useText({ namespace: 'bot' });
  const { tab, onTabChange } = useSpotGridCreateContext();
  // Copies the entries instead of changing them, since `TABS` must keep its keys for the next
  // change of language.
  const tabs = useMemo(() => TABS.map((one) => ({ ...one, title: text(one.title) })), [text]);
  return (
    <>
      <FormScrollView footerHeight={FOOTER_HEIGHT}>
        <CreateHeader />
        <SvTabView
          isV2
          tabs={tabs}
          tabBarViewControllerProps={BAR}
          defaultActiveTab={tab}
          // Also called when `defaultActiveTab` changes, which must not reset the form.
          onChange={(path) => {
            // When a copied bot switches the context from automatic to manual, this is called with
            // a `path` equal to `tab`. Passing it on would start the form over and wipe the copied
            // values.
            if (path !== tab) onTabChange(path as BotCreationModesEnum);
          }}
          contentContainerStyle={GlobalStyles.p4}
        />
      </FormScrollView>
      <SubmitFormView />
      <BotCreateConfirmModal />
    </>
  );
};
