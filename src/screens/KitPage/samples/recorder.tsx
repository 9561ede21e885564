/*
 * Shows the video recorder and puts the name of the current file in the sample heading. The name
 * falls back to blank while there is no file, so the heading does not read "undefined".
 */
import { type ComponentProps, useState } from 'react';
import { SvVideoRecorder } from '#/kit';
import { Sample } from '../Sample';

export const Recorder = () => {
  const [file, setFile] = useState<ComponentProps<typeof SvVideoRecorder>['value']>();
  return (
    <Sample name={`SvVideoRecorder ${file?.name ?? ''}`}>
      <SvVideoRecorder
        value={file}
        onChange={setFile}
        time={2}
        permissionDeniedAction={() => undefined}
        permissionDeniedActionTitle="ارسال عکس"
        permissionDeniedActionText="می‌توانید به جای ویدیو عکس بفرستید."
      />
    </Sample>
  );
};
