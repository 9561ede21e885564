/*
 * Places two equally wide buttons in a row, each of which navigates to the rial screen of its own
 * flow. The caller's style comes last in the list, so it can override the row's direction and gap.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/** The buttons for depositing and withdrawing rials. */
export const TransactionButtons = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const text = useText();
  // Both targets name a screen and a tab, so the rial page is requested explicitly instead of
  // leaving the choice to the destination.
  const { navigate } = useAppNavigation();
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4, style]}>
      <SvButton2
        style={GlobalStyles.flex1}
        onPress={() => navigate('DEPOSIT', { screen: 'RIAL_DEPOSIT', tab: 'RIAL_DEPOSIT' })}
      >
        {text('deposit')}
      </SvButton2>
      <SvButton2
        variant="outlined"
        color="secondary"
        style={GlobalStyles.flex1}
        onPress={() => navigate('WITHDRAW', { screen: 'RIAL_WITHDRAW', tab: 'RIAL_WITHDRAW' })}
      >
        {text('withdraw')}
      </SvButton2>
    </SvView>
  );
};
