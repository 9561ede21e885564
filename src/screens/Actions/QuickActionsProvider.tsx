/*
 * Holds the favourites that the grids display, together with the draft that exists while they are
 * edited. The draft starts as a copy of the saved list, changes with each toggle, and ends when it
 * is declined or saved. Readers get one list, `favActions`, and don't need to know which of the
 * two it is.
 */
import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { QuickActionEnum } from '#/constants/enums';
import {
  ALL_QUICK_ACTION_ITEMS,
  DEFAULT_QUICK_ACTIONS,
  type QuickActionItem,
  type QuickActionName,
} from '#/constants/quickActions';
import { CacheSelectors } from '#/state/cache';
import { useAppSelector } from '#/state/hooks';
import { AppUtils } from '#/utils/appUtils';
import { useSetUserFavActions } from './useSetUserFavActions';

/**
 * Leaves one of the eight cells in two rows for the edit button.
 */
export const FAV_ACTIONS_LIMIT = 7;

type QuickActionsContextValue = {
  editMode: boolean;
  isLoading: boolean;
  /** The current selection in edit mode, otherwise the saved favourites. */
  favActions: QuickActionEnum[];
  favActionItems: QuickActionItem[];
  onEditActions: () => void;
  onToggleAction: (name: QuickActionName) => void;
  onDecline: () => void;
  onSubmit: () => Promise<void>;
};

const nothing = () => {};

/**
 * Without a provider above them, consumers see no favourites and their callbacks do nothing.
 */
const QuickActionsContext = createContext<QuickActionsContextValue>({
  editMode: false,
  isLoading: false,
  favActions: [],
  favActionItems: [],
  onEditActions: nothing,
  onToggleAction: nothing,
  onDecline: nothing,
  onSubmit: async () => {},
});

export const useQuickActionsContext = () => useContext(QuickActionsContext);

/** Skips actions that this version of the app doesn't know. */
const itemsOf = (actions: readonly QuickActionEnum[]): QuickActionItem[] =>
  actions.flatMap(
    (action) => ALL_QUICK_ACTION_ITEMS.find(({ name }) => QuickActionEnum[name] === action) ?? [],
  );

/** Each provider has its own edit mode; the saved list is shared. */
export const QuickActionsContextProvider = ({ children }: PropsWithChildren) => {
  const stored = useAppSelector(CacheSelectors.favActions);
  const saved = stored.length > 0 ? stored : DEFAULT_QUICK_ACTIONS;
  // Null means that nothing is being edited. An empty array is a draft from which everything was
  // removed, and edit mode stays on.
  const [edited, setEdited] = useState<QuickActionEnum[] | null>(null);
  // The store already holds the new list when this callback runs, so dropping the draft doesn't
  // bring the old favourites back.
  const { onSetActions } = useSetUserFavActions(() => setEdited(null));

  const favActions = edited ?? saved;
  const value: QuickActionsContextValue = {
    editMode: edited !== null,
    isLoading: false,
    favActions,
    favActionItems: itemsOf(favActions),
    onEditActions: () => setEdited(saved),
    onToggleAction: (name) => {
      if (!edited) return;
      const action = QuickActionEnum[name];
      // Removal is checked first, so it also works at the limit. With 7 selected, a tap on an
      // eighth action changes nothing and shows the error. New actions go to the end of the list.
      if (edited.includes(action)) setEdited(edited.filter((other) => other !== action));
      else if (edited.length < FAV_ACTIONS_LIMIT) setEdited([...edited, action]);
      else AppUtils.showSnackbar({ messageKey: 'actions.error', nsKey: 'HOME', variant: 'error' });
    },
    onDecline: () => setEdited(null),
    onSubmit: async () => {
      if (edited) await onSetActions({ items: edited });
    },
  };

  return <QuickActionsContext value={value}>{children}</QuickActionsContext>;
};

export const QuickActionsContainer = ({ children }: PropsWithChildren) => (
  <QuickActionsContextProvider>{children}</QuickActionsContextProvider>
);
