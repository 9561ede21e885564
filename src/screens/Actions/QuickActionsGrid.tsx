/*
 * Lays out either the favourites or the actions of one group and pads them with empty slots. The
 * favourites come from the context, so they follow the draft while it is being edited.
 */
import { MORE_ACTION, type QuickActionItem } from '#/constants/quickActions';
import { useIsLoggedIn } from '#/data/person/useIsLoggedIn';
import {
  QuickActionsCells,
  QuickActionsEditButton,
  QuickActionsEmptySlot,
  QuickActionsItem,
  QuickActionsLoader,
} from './QuickActionsItem';
import { FAV_ACTIONS_LIMIT, useQuickActionsContext } from './QuickActionsProvider';

/** Each group fills two rows; the remaining cells stay empty. */
const GROUP_CELLS = 8;

type QuickActionsGridProps = {
  /** The actions of one group. Defaults to the user's favourites. */
  items?: QuickActionItem[];
  withMore?: boolean;
  withEditBtn?: boolean;
};

export const QuickActionsGrid = ({ items, withMore, withEditBtn }: QuickActionsGridProps) => {
  const isLoggedIn = useIsLoggedIn();
  const { editMode, isLoading, favActionItems } = useQuickActionsContext();
  // Guests skip the loader and get their tiles at once.
  if (isLoading && isLoggedIn) return <QuickActionsLoader />;

  // An empty `items` array still counts as a group; leaving it out selects the favourites.
  const isMain = !items;
  const tiles = items ?? favActionItems;
  const cells = isMain ? (editMode ? FAV_ACTIONS_LIMIT : 0) : GROUP_CELLS;
  // A group of 5 gets 8 - 5 = 3 slots, and 4 favourites in edit mode get 7 - 4 = 3. More tiles
  // than cells give 0.
  const free = Math.max(0, cells - tiles.length);
  return (
    <QuickActionsCells>
      {tiles.map((item) => (
        <QuickActionsItem key={item.name} item={item} isMain={isMain} />
      ))}
      {Array.from({ length: free }, (_, index) => (
        <QuickActionsEmptySlot key={index} mode={isMain ? 'edit' : 'empty'} />
      ))}
      {withMore ? <QuickActionsItem item={MORE_ACTION} /> : null}
      {withEditBtn ? <QuickActionsEditButton /> : null}
    </QuickActionsCells>
  );
};
