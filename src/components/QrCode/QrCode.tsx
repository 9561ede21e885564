/*
 * Draws a value as a black QR code on a white padded card and presents the two as one image to
 * screen readers. The white is fixed instead of coming from the theme.
 */
import QRCodeImage from 'react-native-qrcode-svg';
import { SvView } from '#/kit';
import { useIconLabel } from '#/kit/iconLabels';
import { BASE_RADIUS } from '#/theme/globalStyles';

/**
 * `size` is the code alone: with 8 of padding on each side, a size of 200 takes up 216.
 */
type QrCodeProps = { value: string; size: number; 'aria-label'?: string };

/** Dark on a light background in both themes, because scanners may not read inverted codes. */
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
