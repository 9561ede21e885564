import { SvScrollView } from '#/kit';
import { CardLayout, ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { CreateAddressFooter } from './CreateAddressFooter';
import { CreateAddressForm } from './CreateAddressForm';
import { CreateAddressProvider } from './CreateAddressProvider';

export { generateCreateAddressHeader } from './CreateAddressAppbar';

export const CreateAddressScreen = () => (
  <ScreenWrapper topSpace fullScreen>
    <CreateAddressProvider>
      <SvScrollView fullscreen keyboardShouldPersistTaps="handled">
        <CardLayout style={[GlobalStyles.px4, GlobalStyles.pt4]}>
          <CreateAddressForm />
        </CardLayout>
      </SvScrollView>
      <CreateAddressFooter />
    </CreateAddressProvider>
  </ScreenWrapper>
);
