/*
 * Renders a small icon button that puts the given text on the clipboard when pressed.
 */
import { SvIconButton } from '#/kit';
import { DeviceFunction } from '#/utils/deviceFunction';

export const CopyIconButton = ({ text }: { text: string }) => (
  <SvIconButton
    icon="content_copy"
    size={20}
    background="backgroundPaper"
    onPress={() => DeviceFunction.setCopiedText(text)}
  />
);
