import { View } from 'react-native';
import { useText } from '#/data/device/useText';
import { SvText } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';

/** What a route shows whose screen this version does not have yet. */
export const LaterScreen = () => {
  const text = useText();
  return (
    <View style={[GlobalStyles.flex1, GlobalStyles.center, GlobalStyles.p4]}>
      <SvText variant="body1-regular" color="textSecondary" textAlign="center">
        {text('screenComesLater')}
      </SvText>
    </View>
  );
};
