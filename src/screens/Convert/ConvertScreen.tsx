import { SvView } from '#/kit';
import { ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { ConvertFooter } from './ConvertFooter';
import { ConvertProvider } from './ConvertProvider';
import { ConvertView } from './ConvertView';

export const ConvertScreen = () => (
  <ConvertProvider>
    <ScreenWrapper
      fullScreen
      bgColor="surface"
      footerComponent={<ConvertFooter />}
      footerLayoutProps={{ staticHeight: false }}
    >
      <SvView style={[GlobalStyles.flex1, GlobalStyles.px4, GlobalStyles.pt4]}>
        <ConvertView />
      </SvView>
    </ScreenWrapper>
  </ConvertProvider>
);
