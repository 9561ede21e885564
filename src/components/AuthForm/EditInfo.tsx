import { memo } from 'react';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { toEnNumber } from '#/utils/numberUtils';

type EditInfoProps = {
  username?: string;
  usernameType: 'email' | 'phone' | null;
  /** False if the code could not be sent. */
  isSent?: boolean;
  onEdit?: () => void;
};

/** Shows where the code was sent, with a link to correct that address or phone number. */
export const EditInfo = memo(
  ({ username = '', usernameType, isSent = true, onEdit }: EditInfoProps) => {
    const t = useText({ namespace: 'auth' });
    const isEmail = usernameType === 'email';
    const whereTo = isEmail
      ? t('emailOTPNote', { email: username })
      : t('phoneOTPNote', { number: toEnNumber(username) });
    return (
      <SvView style={GlobalStyles.alignItemsStart}>
        <SvText variant="body2-regular" color={isSent ? undefined : 'textError'}>
          {isSent ? whereTo : t('codeNotSent')}
        </SvText>
        <SvButton2 variant="link" size="sm" onPress={() => onEdit?.()}>
          {t(isEmail ? 'editEmail' : 'editPhoneNumber')}
        </SvButton2>
      </SvView>
    );
  },
);
