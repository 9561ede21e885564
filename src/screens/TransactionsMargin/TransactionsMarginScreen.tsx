/*
 * Places the margin history view inside its provider, which it needs because the view and its tabs
 * read the context. The navigation prop goes straight to the view, which uses it to set the
 * header.
 */
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { RootStackParamList } from '#/constants/routes';
import { ScreenWrapper } from '#/layouts';
import { TransactionsMarginProvider } from './TransactionsMarginProvider';
import { TransactionsMarginView } from './TransactionsMarginView';

type TransactionsMarginScreenProps = {
  navigation: NativeStackNavigationProp<RootStackParamList, 'TRANSACTIONS_MARGIN'>;
};

export const TransactionsMarginScreen = ({ navigation }: TransactionsMarginScreenProps) => (
  <ScreenWrapper fullScreen topSpace>
    <TransactionsMarginProvider>
      <TransactionsMarginView navigation={navigation} />
    </TransactionsMarginProvider>
  </ScreenWrapper>
);
