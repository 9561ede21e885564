/*
 * Presents one string as a QR code, as readable text and through the copy button. They share the
 * same `text`, so what is scanned, read and copied can't differ. The title is both the visible
 * heading and the label of the QR code, and it goes along when the text is shared.
 */
import { QrCode } from '#/components';
import { SvCard, SvIconButton, SvShimmer, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';

/**
 * Both flags are off by default, so a memo gets a copy button only, while the address asks for
 * sharing and a loading state.
 */
type InfoQRCodeProps = { title: string; text: string; canShare?: boolean; isLoading?: boolean };

/** An address or memo as QR code and text, with buttons to copy and share it. */
export const InfoQRCode = ({
  title,
  text,
  canShare = false,
  isLoading = false,
}: InfoQRCodeProps) => {
  // The text isn't known yet, so the QR code and the buttons that would pass it on stay out until
  // it is.
  if (isLoading) return <SvShimmer width="100%" height={100} />;
  return (
    <SvCard
      bgColor="background"
      topRounded
      bottomRounded
      disablePadding
      style={[GlobalStyles.flexRowStart, GlobalStyles.p3, GlobalStyles.gp3]}
    >
      <QrCode value={text} size={64} aria-label={title} />
      <SvView style={[GlobalStyles.flex1, GlobalStyles.gp2]}>
        <SvText variant="subtitle2-medium">{title}</SvText>
        <SvCard
          topRounded
          bottomRounded
          disablePadding
          style={[GlobalStyles.flexRowStart, GlobalStyles.p2, GlobalStyles.gp2]}
        >
          <SvIconButton
            icon="content_copy"
            hitSlop={8}
            onPress={() => DeviceFunction.setCopiedText(text)}
          />
          {canShare ? (
            <SvIconButton
              icon="share"
              hitSlop={8}
              onPress={() => {
                // Errors are ignored: the user sees that no share sheet has opened.
                DeviceFunction.share(title, text, '').catch(() => undefined);
              }}
            />
          ) : null}
          <SvView style={GlobalStyles.flex1}>
            <SvText ltr forceEn variant="subtitle2-regular" color="textSecondary">
              {text}
            </SvText>
          </SvView>
        </SvCard>
      </SvView>
    </SvCard>
  );
};
