// Lists and scroll views inside a sheet: they hand the drag over to the sheet at their top.
export {
  BottomSheetFlatList as SheetFlatList,
  BottomSheetScrollView as SheetScrollView,
  BottomSheetSectionList as SheetSectionList,
} from '@gorhom/bottom-sheet';
