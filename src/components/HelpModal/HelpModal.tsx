/*
 * Draws the header's help button and keeps the open state of the sheet behind it. The support row
 * moves to another screen of the app, the call and help rows hand over to the device, and the
 * rating row brings its own sheets.
 */
import { HELP_URL, PHONE_CALL_URL } from '#/constants/env';
import { useAppNavigation } from '#/data/ui/navigation';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvModal } from '#/kit';
import { AppbarAction } from '#/layouts/AppbarActions';
import type { HelpButtonProps } from '#/layouts/helpButton';
import { DeviceFunction } from '#/utils/deviceFunction';
import { HelpModalRating } from './HelpModalRating';

/** The help button of the page headers, and the sheet with the support options. */
export const HelpModal = ({ color, hitSlop }: HelpButtonProps) => {
  const text = useText();
  const { navigate } = useAppNavigation();
  // Only the support row closes the sheet itself. After a call or a visit to the help page, the
  // user finds it still open.
  const { open, onOpen, onClose } = useOpenClose();

  // Closes the sheet before navigating, since the page with this header can stay mounted below the
  // new screen and would keep the sheet open.
  const openSupport = () => {
    onClose();
    navigate('SUPPORT');
  };

  return (
    <>
      <AppbarAction icon="help" color={color} hitSlop={hitSlop} onPress={onOpen} />
      <SvModal open={open} onClose={onClose} title={text('help.help')} enableDynamicSizing>
        <SvListItem title={text('help.support')} leftIcon="headset_mic" onPress={openSupport} />
        <SvListItem
          title={text('help.call')}
          leftIcon="call"
          onPress={() => void DeviceFunction.callPhone(PHONE_CALL_URL)}
        />
        <SvListItem
          title={text('help.help')}
          leftIcon="help_center"
          onPress={() => void DeviceFunction.openLink(HELP_URL)}
        />
        <HelpModalRating />
      </SvModal>
    </>
  );
};
