/*
 * Offers a button that resets the settings and cached data after a confirmation. The button only
 * opens the modal; `clear` does the work when the user confirms. The preferences live in the store
 * and the cached data in the query client, so each is reset by its own call.
 */
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvListSection, SvModal, SvText, SvView } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { useAppDispatch } from '#/state/hooks';
import { PrefsSlice } from '#/state/prefs';
import { QueryFunctions } from '#/state/queryClient';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';

/** Resets the settings and cached data, but keeps the accounts, the lock and the language. */
const ClearCache = () => {
  const text = useText({ namespace: 'settings' });
  const dispatch = useAppDispatch();
  const { open, onOpen, onClose } = useOpenClose();

  // The settings are reset first, and then the query data is started over. That second step is not
  // awaited, so the success message appears without waiting for it to finish.
  const clear = () => {
    dispatch(PrefsSlice.resetSettings());
    void QueryFunctions.startOver();
    AppUtils.showSnackbar({ variant: 'success', messageKey: 'cacheCleared', nsKey: 'SETTINGS' });
  };

  return (
    <SvView style={[GlobalStyles.px4, GlobalStyles.pb2, GlobalStyles.gp4]}>
      <SvText color="textSecondary">{text('clearCacheDes')}</SvText>
      <SvButton2
        variant="outlined"
        size="sm"
        withPaddingX
        style={GlobalStyles.alignSelfStart}
        onPress={onOpen}
      >
        {text('clearCache')}
      </SvButton2>
      <SvModal open={open} title={text('clearCache')} enableDynamicSizing onClose={onClose}>
        <ConfirmModalLayout enableDynamicSizing onCancel={onClose} onConfirm={clear}>
          <SvText variant="body1-regular">{text('clearCacheConfirm')}</SvText>
        </ConfirmModalLayout>
      </SvModal>
    </SvView>
  );
};

/**
 * Wraps the reset in a titled section, so SettingsScreen can list it next to its other sections.
 */
export const SettingsVersionView = () => {
  const text = useText({ namespace: 'settings' });
  return (
    <SvListSection title={text('cache')}>
      <ClearCache />
    </SvListSection>
  );
};
