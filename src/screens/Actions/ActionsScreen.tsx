/*
 * Shows the favourites grid on top and one grid per action group below it, with a bar for saving
 * or discarding edits. The container around both parts holds the draft selection, so a tap on a
 * tile in the scroll view also updates the buttons in the bar. The bar sits outside the scroll
 * view and stays in place while the groups scroll.
 */
import { Fragment } from 'react';
import { QUICK_ACTION_ITEMS, type QuickActionGroup } from '#/constants/quickActions';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvDivider, SvScrollView, SvText, SvView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { QuickActionsGrid } from './QuickActionsGrid';
import { QuickActionsContainer, useQuickActionsContext } from './QuickActionsProvider';

/**
 * The key order of `QUICK_ACTION_ITEMS` is the order on the screen. The cast is needed because
 * `Object.keys` returns plain strings.
 */
const GROUPS = Object.keys(QUICK_ACTION_ITEMS) as QuickActionGroup[];

/**
 * The first grid gets no `items` and so falls back to the favourites. Dividers separate the
 * groups: with three of them, one follows index 0 and one index 1.
 */
const ActionsView = () => {
  const text = useText({ namespace: 'home' });
  return (
    <SvScrollView
      style={GlobalStyles.flex1}
      contentContainerStyle={[GlobalStyles.p4, GlobalStyles.gp4]}
    >
      <QuickActionsGrid withEditBtn />
      <SvDivider />
      {GROUPS.map((group, index) => (
        <Fragment key={group}>
          <SvText role="heading" variant="subtitle1-medium" color="textTitle">
            {text(`actions.${group}.title`)}
          </SvText>
          <QuickActionsGrid items={QUICK_ACTION_ITEMS[group]} />
          {index < GROUPS.length - 1 ? <SvDivider /> : null}
        </Fragment>
      ))}
    </SvScrollView>
  );
};

const ActionsEditSubmit = () => {
  const text = useText({ namespace: 'home' });
  const { colors } = useAppTheme();
  const { editMode, favActions, onDecline, onSubmit } = useQuickActionsContext();
  // The hooks have to stay above this return, so that their order is the same in and out of edit
  // mode.
  if (!editMode) return null;
  // An empty selection can't be submitted: the provider replaces an empty stored list with the
  // defaults, so the user would see those again.
  return (
    <SvView
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.gp4,
        GlobalStyles.p4,
        { borderTopWidth: 1, borderTopColor: colors.border },
      ]}
    >
      <SvButton2 variant="outlined" color="secondary" onPress={onDecline} style={GlobalStyles.flex}>
        {text('actions.decline')}
      </SvButton2>
      <SvButton2
        disabled={favActions.length === 0}
        onPress={() => void onSubmit()}
        style={GlobalStyles.flex}
      >
        {text('actions.submit')}
      </SvButton2>
    </SvView>
  );
};

/** All quick actions by group. The favourites above them can be edited here. */
export const ActionsScreen = () => (
  <ScreenWrapper fullScreen withBottomSafeView bgColor="surface">
    <QuickActionsContainer>
      <ActionsView />
      <ActionsEditSubmit />
    </QuickActionsContainer>
  </ScreenWrapper>
);
