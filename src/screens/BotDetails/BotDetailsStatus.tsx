/*
 * Draws the first line of the header, with the bot's icon, id and copy button at one end and its
 * status at the other. The colour of the status depends only on `active`, while its text is passed
 * in ready for display.
 */
import { BotIcon } from '#/components';
import type { BotType } from '#/constants/sharedSettings';
import { SvIconButton, SvStatus, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';

/**
 * Numeric ids are converted, so the clipboard always receives text. The hit slop extends the touch
 * area of the small icon by 10 on each side.
 */
export const CopyButton = ({ value }: { value: number | string }) => (
  <SvIconButton
    icon="content_copy"
    size={14}
    hitSlop={10}
    onPress={() => DeviceFunction.setCopiedText(String(value))}
  />
);

type BotDetailsStatusProps = {
  id: number | string;
  active: boolean;
  statusText: string;
  /**
   * Without a type, the icon is left out and the line starts with the id.
   */
  type?: BotType;
};

export const BotDetailsStatus = ({ id, active, statusText, type }: BotDetailsStatusProps) => (
  <SvView style={GlobalStyles.flexRowBetween}>
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
      {type ? <BotIcon type={type} style={{ marginTop: 0 }} /> : null}
      <SvText variant="body1-medium" color="textTitle">
        {id}
      </SvText>
      <CopyButton value={id} />
    </SvView>
    <SvStatus
      size="sm"
      variant={active ? 'success' : 'error'}
      message={statusText}
      textProps={{ variant: 'caption-medium' }}
    />
  </SvView>
);
