/*
 * Asks for access to the camera before anything can be recorded. The parent holds the result in
 * `permission`, and the value "denied" alone opens the modal, which offers another try and, if
 * given, an alternative. The button on the page and the one in the modal share `openCamera`, which
 * tells a first refusal from a repeated one by the state before the request.
 */
import { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { requestCameraPermission } from '#/platform/cameraView';
import { openAppSettings } from '#/platform/links';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';
import { ConfirmModalLayout } from '../ConfirmModalLayout';
import { SvButton2 } from '../SvButton2';
import { SvIcon } from '../SvIcon';
import { SvModal } from '../SvModal';
import { SvText } from '../SvText';
import { SvView } from '../SvView';

/**
 * "not-determined" is also set when the user closes the modal, so it doesn't prove that the system
 * has never asked.
 */
export type CameraAccess = 'not-determined' | 'granted' | 'denied';

type RecorderPermissionProps = {
  permission: CameraAccess;
  setPermission: (access: CameraAccess) => void;
  /** An alternative for users who refuse access to the camera. */
  action?: () => void;
  /**
   * Label of the button for `action`; not shown without it.
   */
  actionTitle?: string;
  /**
   * Shown below the modal's own text, even without `action`.
   */
  actionText?: string;
};

export const RecorderPermission = ({
  permission,
  setPermission,
  action,
  actionTitle,
  actionText,
}: RecorderPermissionProps) => {
  const t = useText({ namespace: 'kyc' });
  const { colors } = useAppTheme();

  /** After a refusal the system may not prompt again, so a second one opens the app's settings. */
  const openCamera = async () => {
    // A request that fails counts as a refusal, so the modal opens then too.
    const access = await requestCameraPermission().catch(() => 'denied' as const);
    setPermission(access);
    // `permission` is still the value from before this request. From "not-determined", a refusal
    // only opens the modal; from "denied", a further one goes on to the settings.
    if (access === 'granted' || permission !== 'denied') return;
    openAppSettings().catch(() =>
      AppUtils.showSnackbar({ messageKey: 'permissionDenied', nsKey: 'KYC', variant: 'error' }),
    );
  };

  return (
    <SvView style={[GlobalStyles.flexColCenter, GlobalStyles.gp6]}>
      <View
        style={{
          width: 200,
          height: 200,
          borderRadius: 100,
          borderWidth: 4,
          borderColor: colors.border3,
          alignItems: 'center',
          justifyContent: 'center',
        }}
      >
        <SvIcon name="videocam" size={52} iconColor="disabled" />
      </View>
      <SvButton2 withPaddingX style={{ minWidth: 200 }} onPress={openCamera}>
        {t('openCamera')}
      </SvButton2>
      <SvModal
        open={permission === 'denied'}
        onClose={() => setPermission('not-determined')}
        title={t('camera.permissionModal.title')}
        enableDynamicSizing
      >
        <ConfirmModalLayout
          enableDynamicSizing
          // Side by side, the labels would be cut off.
          enableVerticalActions
          closeOnConfirm={false}
          confirmText={t('camera.permissionModal.confirm')}
          onConfirm={openCamera}
          cancelSlot={
            action && (
              <SvButton2 variant="outlined" color="secondary" onPress={action}>
                {actionTitle}
              </SvButton2>
            )
          }
        >
          <SvText>{t('camera.permissionModal.text')}</SvText>
          {actionText ? <SvText style={GlobalStyles.mt2}>{actionText}</SvText> : null}
        </ConfirmModalLayout>
      </SvModal>
    </SvView>
  );
};
