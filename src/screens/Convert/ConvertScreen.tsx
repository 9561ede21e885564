/*
 * Puts the screen together. `ConvertProvider` has to enclose `ScreenWrapper`, because the footer,
 * which is passed as a prop, reads the same context and form as the view. The bottom margin keeps
 * the content clear of the part of the footer without reserved space.
 */
import { SvView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { ConvertFooter } from './ConvertFooter';
import { ConvertProvider } from './ConvertProvider';
import { ConvertView } from './ConvertView';

/** In points. The footer exceeds the space that `ScreenWrapper` reserves for it by this height. */
const FOOTER_SURPLUS = 70;

export const ConvertScreen = () => (
  <ConvertProvider>
    <ScreenWrapper
      fullScreen
      bgColor="surface"
      footerComponent={<ConvertFooter />}
      footerLayoutProps={{ staticHeight: false }}
    >
      <SvView
        style={[
          GlobalStyles.flex1,
          GlobalStyles.px4,
          GlobalStyles.pt4,
          { marginBottom: FOOTER_SURPLUS },
        ]}
      >
        <ConvertView />
      </SvView>
    </ScreenWrapper>
  </ConvertProvider>
);
