/*
 * Offers a button that opens a sheet with an invite link as a QR code. The QR code holds the full
 * link, while the text below it shows the bare invite code for reading out or typing. Nothing is
 * requested here, as both values come from the caller.
 */
import { QrCode } from '#/components';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvModal, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { LinkActionButton } from './LinkActionButton';

const QR_SIZE = 134;

export const QRCodeModal = ({ code, link }: { code: string; link: string }) => {
  const text = useText({ namespace: 'referrals' });
  // This state belongs to the sheet alone; the tooltip on the button keeps its own inside
  // LinkActionButton, so the two open independently.
  const { open, onOpen, onClose } = useOpenClose();
  // The title is trimmed because spaces around the translated text would otherwise end up in the
  // heading. The code is laid out left to right, so its characters keep their order in a
  // right-to-left language.
  return (
    <>
      <LinkActionButton
        icon="qr_code_scanner"
        title={text('linksSection.qrCodeButton')}
        onPress={onOpen}
      />
      <SvModal
        open={open}
        title={text('defaultSection.scan').trim()}
        enableDynamicSizing
        onClose={onClose}
      >
        <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.px4, GlobalStyles.gp4]}>
          <QrCode value={link} size={QR_SIZE} />
          <SvText color="textSecondary" textAlign="center">
            {text('defaultSection.scanDesc')}
          </SvText>
          <SvView style={GlobalStyles.flexColCenter}>
            <SvText variant="subtitle2-regular" color="textSecondary">
              {`${text('defaultSection.code')}:`}
            </SvText>
            <SvText ltr forceEn>
              {code}
            </SvText>
          </SvView>
        </SvView>
      </SvModal>
    </>
  );
};
