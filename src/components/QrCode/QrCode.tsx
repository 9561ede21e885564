import QRCodeImage from 'react-native-qrcode-svg';
import { SvView } from '#/kit';
import { useIconLabel } from '#/kit/iconLabels';
import { BASE_RADIUS } from '#/theme/globalStyles';

type QrCodeProps = { value: string; size: number; 'aria-label'?: string };

/** Cameras look for dark on light, so it stays so in the dark theme, with a light edge around it. */
export const QrCode = ({ value, size, 'aria-label': label }: QrCodeProps) => {
  const anyCode = useIconLabel('qr_code');
  return (
    <SvView
      accessible
      role="img"
      aria-label={label ?? anyCode}
      style={{
        alignSelf: 'center',
        padding: 8,
        borderRadius: BASE_RADIUS * 2,
        backgroundColor: '#ffffff',
      }}
    >
      <QRCodeImage value={value} size={size} color="#000000" backgroundColor="#ffffff" />
    </SvView>
  );
};
