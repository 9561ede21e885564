import { memo } from 'react';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { toEnNumber } from '#/utils/numberUtils';

type EditInfoProps = {
  username?: string;
  usernameType: 'email' | 'phone' | null;
  /** False when no code could be sent. */
  isSent?: boolean;
  onEdit?: () => void;
};

/** Where the code went, and the way back when that was wrong. */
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
