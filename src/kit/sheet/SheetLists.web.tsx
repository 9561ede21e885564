/**
 * React Native Web takes every scroll for a drag, also the one to the top of new results: with
 * "on-drag", the search field would lose the focus while the user types.
 */
export const SEARCH_DISMISS_MODE = 'none';

export {
  FlatList as SheetFlatList,
  ScrollView as SheetScrollView,
  SectionList as SheetSectionList,
} from 'react-native';
