/*
 * Covers the app with a dark layer and a spinner while the loading flag in the store is set. The
 * flag and the text both come from the store, so code anywhere can open the overlay by an action,
 * without props or a reference to it. Without a message, the spinner stands alone.
 */
import { View } from 'react-native';
import { SvActivityIndicator, SvText } from '#/kit';
import { CoverLayer } from '#/platform/coverLayer';
import { AppSelectors } from '#/state/app';
import { useAppSelector } from '#/state/hooks';
import { GlobalStyles } from '#/theme/globalStyles';

const SCRIM = 'rgba(0, 0, 0, 0.4)';

/** The loading overlay, which covers all screens during requests that the user has to wait for. */
export const AppLoadingProvider = () => {
  const isOpen = useAppSelector(AppSelectors.appLoadingSelectors);
  const message = useAppSelector(AppSelectors.appLoadingMessageSelector);
  return (
    <CoverLayer visible={isOpen}>
      <View
        testID="app-loading"
        style={[GlobalStyles.center, GlobalStyles.gp4, { backgroundColor: SCRIM }]}
      >
        <SvActivityIndicator />
        {message ? (
          <SvText variant="subtitle1-medium" color="iconMain2" textAlign="center">
            {message}
          </SvText>
        ) : null}
      </View>
    </CoverLayer>
  );
};
