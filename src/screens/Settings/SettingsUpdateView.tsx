/*
 * Shows whether a newer version exists and lets the user check again. The query supplies the text
 * on the row, while a press refetches it and passes the answer through the checks of useCodePush.
 * Depending on the answer, the update sheet opens or `onManuallyCheckUpdate` takes over.
 */
import { CodePushUpdateBottomSheet } from '#/components';
import { APP_VERSION, JS_VERSION, NATIVE_VERSION } from '#/constants/env';
import { useCodePush } from '#/data/app/update/useCodePush';
import { useCodePushQuery } from '#/data/person/pushToken';
import { showNoReply } from '#/data/requests/outcome';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvActivityIndicator, SvListItem, SvListSection } from '#/kit';

const SettingsUpdate = () => {
  const text = useText({ namespace: ['settings', 'codePush'] });
  const { open, onOpen, onClose } = useOpenClose();
  const {
    onManuallyCheckUpdateMiddleware,
    validateMeta,
    shouldOpenNativeUpdateBottomSheet,
    onManuallyCheckUpdate,
  } = useCodePush();
  const { data, isRefetching, refetch } = useCodePushQuery({
    jsVersion: JS_VERSION,
    nativeVersion: NATIVE_VERSION,
  });

  const status = () => {
    if (!data) return '';
    // An answer without a type means that there is nothing to update.
    if (!data.type) return text('isUpdate');
    // The two parts are joined by a dot: native version 3 and JS version 12 give "3.12".
    return text('isNotUpdate', { version: `${data.latestNativeVersion}.${data.latestJsVersion}` });
  };

  const onUpdate = async () => {
    // Asked before the request, so a refusal costs no network call.
    if (!onManuallyCheckUpdateMiddleware()) return;
    // Uses the answer returned by `refetch`, because `data` in this closure still belongs to the
    // render in which the row was pressed.
    const { data: answer, error } = await refetch();
    // The order matters: a failed request is reported first, and the answer has to pass
    // `validateMeta` before it decides between the sheet and the manual update.
    if (error) showNoReply(error.result.noReply);
    else if (!(await validateMeta(answer))) return;
    else if (shouldOpenNativeUpdateBottomSheet(answer)) onOpen();
    else await onManuallyCheckUpdate(answer);
  };

  return (
    <>
      <SvListItem
        title={text('checkUpdate')}
        textColor="textSecondary"
        rightText={status()}
        arrowEnd
        right={isRefetching ? <SvActivityIndicator size="small" /> : undefined}
        onPress={onUpdate}
      />
      {data ? (
        <CodePushUpdateBottomSheet
          open={open}
          codePushResponse={data}
          onClose={onClose}
          onRemindLater={onClose}
        />
      ) : null}
    </>
  );
};

export const SettingsUpdateView = () => {
  const text = useText({ namespace: 'settings' });
  return (
    <SvListSection title={text('update', { version: APP_VERSION })}>
      <SettingsUpdate />
    </SvListSection>
  );
};
