/*
 * Joins a search field in the app bar to the list of markets below it. The screen owns the text
 * because the two are siblings: the field changes it through `onChange`, and the list receives it
 * as `search`. The close button goes back to the previous screen.
 */
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { AppbarActions } from '#/components';
import type { RootStackParamList } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { SvTextInput, SvView } from '#/kit';
import { ScreenWrapper, SvAppbar } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { MarketSearchView } from './MarketSearchView';

type MarketSearchScreenProps = NativeStackScreenProps<RootStackParamList, 'MARKET_SEARCH'>;

/**
 * The bar needs `navigation` and `route` for `SvAppbar`, so it takes the screen's props in
 * addition to the controlled text.
 */
type MarketSearchAppbarProps = MarketSearchScreenProps & {
  value: string;
  onChange: (text: string) => void;
};

/**
 * The bar's own content, back button and action are turned off, since the row inside supplies the
 * field and a close button.
 */
const MarketSearchAppbar = ({ value, onChange, navigation, route }: MarketSearchAppbarProps) => (
  <SvAppbar navigation={navigation} route={route} noContent noBack noAction>
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.px2]}>
      <SvView style={GlobalStyles.flex1}>
        <SvTextInput
          autoFocus
          size="smd"
          startIcon="search"
          placeholder={useText()('marketSearch')}
          value={value}
          onChangeText={onChange}
        />
      </SvView>
      <AppbarActions startSpace actions={[{ icon: 'close', onPress: () => navigation.goBack() }]} />
    </SvView>
  </SvAppbar>
);

export const MarketSearchScreen = (props: MarketSearchScreenProps) => {
  // The text lives only as long as the screen, so a new search starts empty, which
  // `MarketSearchView` also receives as its first value.
  const [search, setSearch] = useState('');
  return (
    <ScreenWrapper fullScreen>
      <MarketSearchAppbar {...props} value={search} onChange={setSearch} />
      <MarketSearchView search={search} />
    </ScreenWrapper>
  );
};
