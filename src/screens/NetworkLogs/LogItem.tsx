/*
 * Draws one logged request as a card with its method, URL, status and time; a press opens the
 * request and response bodies full screen. The copy button stands outside the pressable area and
 * copies the response only.
 */
import { CopyIconButton } from '#/components';
import type { StoredLogEntry } from '#/data/app/networkLog';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { SvCard, SvModal, SvPressable, SvScrollView, SvText } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * `JSON.stringify` returns undefined for an undefined body, hence the empty string. A null body
 * gives the text null, and a string body keeps its quotes.
 */
const toText = (body: unknown): string => JSON.stringify(body, null, 2) ?? '';

export const LogItem = ({ log }: { log: StoredLogEntry }) => {
  const { open, onOpen, onClose } = useOpenClose();
  const { method, url, status = '', timestamp, requestBody, responseBody } = log;
  return (
    <>
      <SvCard style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, GlobalStyles.gp3]}>
        <CopyIconButton text={toText(responseBody)} />
        <SvPressable hitSlop={12} onPress={onOpen} style={GlobalStyles.flex}>
          <SvText ltr>{`${method.toUpperCase()} ${url} (${status})`}</SvText>
          <SvText color="textSecondary">{new Date(timestamp).toLocaleTimeString('en-GB')}</SvText>
        </SvPressable>
      </SvCard>
      <SvModal open={open} onClose={onClose} fullScreen>
        <SvScrollView style={GlobalStyles.px4}>
          <SvText ltr>Request:</SvText>
          <SvText ltr>{toText(requestBody)}</SvText>
          <SvText ltr>Response:</SvText>
          <SvText ltr>{toText(responseBody)}</SvText>
        </SvScrollView>
      </SvModal>
    </>
  );
};
