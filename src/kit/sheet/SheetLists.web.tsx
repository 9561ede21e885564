export {
  FlatList as SheetFlatList,
  ScrollView as SheetScrollView,
  SectionList as SheetSectionList,
} from 'react-native';
