/** Closes the keyboard when the user scrolls a list of search results. */
export const SEARCH_DISMISS_MODE = 'on-drag';

// Lists and scroll views for use inside a sheet: dragging them down from their top moves the sheet.
export {
  BottomSheetFlatList as SheetFlatList,
  BottomSheetScrollView as SheetScrollView,
  BottomSheetSectionList as SheetSectionList,
} from '@gorhom/bottom-sheet';
