/*
 * Draws the bottom row of the shared picture, with the user's default invite code as text and as a
 * QR code of the matching link. The code is requested when the row mounts, and the row is laid out
 * before it arrives.
 */
import { useQuery } from '@tanstack/react-query';
import QRCode from 'react-native-qrcode-svg';
import { REF_CODE_URL } from '#/constants/env';
import { rejectIfFailed } from '#/data/requests/rejectIfFailed';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { findDefaultReferral, Referral } from '#/models/referral';
import { UserChapar } from '#/services/user/userChapar';
import { GlobalStyles } from '#/theme/globalStyles';

const QR_SIZE = 42;
/**
 * 42 for the code plus 2 of padding on both sides makes 46. The minimum size keeps the white box,
 * and with it the layout, unchanged while there is no QR code.
 */
const BOX = { padding: 2, minWidth: QR_SIZE + 4, minHeight: QR_SIZE + 4 };

/**
 * Returns `undefined` while the request runs, after it fails and when there is no default
 * referral.
 */
const useInviteCode = () => {
  const { data } = useQuery({
    queryKey: ['user-defaults'],
    // React Query treats a query as failed when its promise rejects, so the response goes through
    // rejectIfFailed first. The cache entry is shared by key: any other query under
    // `user-defaults` has to store the same kind of response.
    queryFn: () => rejectIfFailed(UserChapar.getReferralLinks()),
  });
  // The optional chain stops before `map` when there is no data, so findDefaultReferral has to
  // accept `undefined`.
  return findDefaultReferral(data?.data?.links.map((link) => new Referral(link)))?.inviteCode;
};

/** The user's invite code in the shared picture, as text and as a QR code. */
export const SharePositionRefCode = () => {
  const text = useText({ namespace: 'isolatedMargin' });
  const inviteCode = useInviteCode();
  // Without an invite code the row still appears, with an empty box and no code after the label.
  // The width of 303 equals that of the illustration above.
  return (
    <SvView
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.gp3,
        GlobalStyles.py4,
        { width: 303 },
      ]}
    >
      <SvView style={[BOX, { backgroundColor: 'white' }]}>
        {inviteCode ? <QRCode value={REF_CODE_URL(inviteCode)} size={QR_SIZE} /> : null}
      </SvView>
      <SvView style={GlobalStyles.flex1}>
        <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp1]}>
          <SvText variant="body2-regular" color="textTitle" lineHeight={22}>
            {text('share.inviteCode')}
          </SvText>
          <SvText ltr forceEn variant="body1-bold" color="textTitle" lineHeight={22}>
            {inviteCode ?? ''}
          </SvText>
        </SvView>
        <SvText variant="caption-regular" color="textSecondary">
          <RichText
            ns="isolatedMargin"
            i18nKey="share.register"
            components={[<SvText key="name" variant="body1-bold" color="textMain" />]}
          />
        </SvText>
      </SvView>
    </SvView>
  );
};
