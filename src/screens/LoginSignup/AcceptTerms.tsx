/*
 * Shows the translated terms sentence and gives RichText an underlined link element that opens
 * TERMS_URL when pressed. The element sits in an array, which is why it needs a key.
 */
import { TERMS_URL } from '#/constants/env';
import { SvText } from '#/kit';
import { RichText } from '#/locales/RichText';
import { DeviceFunction } from '#/utils/deviceFunction';

export const AcceptTerms = () => (
  <SvText color="textSecondary">
    <RichText
      ns="auth"
      i18nKey="acceptTerms"
      components={[
        <SvText
          key="terms"
          role="link"
          underlineWidth={2}
          textDecorationColor="textSecondary"
          onPress={() => DeviceFunction.openLink(TERMS_URL)}
        />,
      ]}
    />
  </SvText>
);
