/*
 * Shows a permission step until camera access is granted, then the recorder in its place, with a
 * title that matches the step. The access state lives here: the permission step gets it together
 * with its setter, and setting it to 'granted' brings up the recorder. The recorded file is not
 * kept here but passed to the caller, who must hand it back as `value` for the recorder to receive
 * it.
 */
import { useState } from 'react';
import { useText } from '#/data/ui/useText';
import type { PickedFile } from '#/platform/pickers';
import { RecorderCamera } from './recorder/RecorderCamera';
import { type CameraAccess, RecorderPermission } from './recorder/RecorderPermission';
import { SvText } from './SvText';
import { SvView } from './SvView';

type SvVideoRecorderProps = {
  value?: PickedFile | null;
  onChange?: (file?: PickedFile) => void;
  /** Length of the video, in seconds. */
  time?: number;
  permissionDeniedAction?: () => void;
  permissionDeniedActionTitle?: string;
  permissionDeniedActionText?: string;
};

export const SvVideoRecorder = ({
  value,
  onChange,
  time = 5,
  permissionDeniedAction,
  permissionDeniedActionTitle,
  permissionDeniedActionText,
}: SvVideoRecorderProps) => {
  const t = useText({ namespace: 'kyc' });
  // Starts undetermined on each mount, so the permission step is rendered first even if access was
  // granted earlier.
  const [access, setAccess] = useState<CameraAccess>('not-determined');
  const granted = access === 'granted';
  return (
    <SvView style={{ alignItems: 'center', gap: 40 }}>
      <SvText variant="body2-medium" textAlign="center">
        {granted ? t('captureTitle', { time }) : t('openCameraTitle')}
      </SvText>
      {granted ? (
        <RecorderCamera
          time={time}
          video={value ?? undefined}
          setVideo={(file) => onChange?.(file)}
        />
      ) : (
        <RecorderPermission
          permission={access}
          setPermission={setAccess}
          action={permissionDeniedAction}
          actionTitle={permissionDeniedActionTitle}
          actionText={permissionDeniedActionText}
        />
      )}
    </SvView>
  );
};
