/*
 * Lays out the screen for adding a withdrawal address: the form scrolls inside a card, the footer
 * stays outside the scrolling part, and both sit within the provider so that they can reach the
 * same form and context.
 */
import { CardLayout, FormScrollView, ScreenWrapper } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { CreateAddressFooter } from './CreateAddressFooter';
import { CreateAddressForm } from './CreateAddressForm';
import { CreateAddressProvider } from './CreateAddressProvider';

export { generateCreateAddressHeader } from './CreateAddressAppbar';

export const CreateAddressScreen = () => (
  <ScreenWrapper topSpace fullScreen>
    <CreateAddressProvider>
      <FormScrollView>
        <CardLayout style={[GlobalStyles.px4, GlobalStyles.pt4]}>
          <CreateAddressForm />
        </CardLayout>
      </FormScrollView>
      <CreateAddressFooter />
    </CreateAddressProvider>
  </ScreenWrapper>
);
