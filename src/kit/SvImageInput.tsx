/*
 * Lets the user pick an image, previews it and reports it to the parent, which owns the file.
 * `choose` runs the whole sequence: ignore a repeated press, clear the old error, pick, check the
 * size, then report the file or refuse it. Only the last error and the busy flag are kept here;
 * the flag selects the loader and disables both buttons.
 */
import { useState } from 'react';
import type { DimensionValue } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { type PickedFile, pickImage } from '#/platform/pickers';
import { GlobalStyles } from '#/theme/globalStyles';
import { MathLib } from '#/utils/mathLib';
import { createRepeatDetector } from '#/utils/secondTap';
import { SvButton2 } from './SvButton2';
import { SvIcon } from './SvIcon';
import { SvImage } from './SvImage';
import { SvLoader } from './SvLoader';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { SvView } from './SvView';

export type SvImageInputProps = {
  /**
   * The preview is drawn from this prop, so a picked image appears only once the parent passes it
   * back.
   */
  value?: PickedFile | null;
  /** Called without a file if the image is too large or picking it fails. */
  onChange?: (file?: PickedFile) => void;
  /** Called with true while the picked image is being prepared, and with false afterwards. */
  onBusy?: (isBusy: boolean) => void;
  /** Largest file size, in megabytes. */
  sizeLimit?: number;
  /**
   * Colours the border and shows `helperText` in place of the size hint. Without an error,
   * `helperText` is not displayed.
   */
  error?: boolean;
  /** A key of the `errors` namespace. */
  helperText?: string;
  width?: DimensionValue;
  height?: DimensionValue;
  enableUploadButton?: boolean;
};

const MEGABYTE = 1048576;

export const SvImageInput = ({
  value,
  onChange,
  onBusy,
  sizeLimit,
  error = false,
  helperText,
  width = 200,
  height = 100,
  enableUploadButton = false,
}: SvImageInputProps) => {
  const { colors } = useAppTheme();
  const t = useText();
  const errorText = useText({ namespace: 'errors' }) as (key: string) => string;
  const [localError, setLocalError] = useState<'fileSize' | 'fileError'>();
  const [isBusy, setIsBusy] = useState(false);
  // The lazy state keeps one detector for the component's lifetime. Both buttons go through
  // `choose` and so share it.
  const [lastPress] = useState(() => createRepeatDetector());
  // Errors are held back while an image is being prepared.
  const isWrong = !isBusy && (error || Boolean(localError));

  // The call without a file also lets the parent drop an earlier image, so that it does not stay
  // beside the error.
  const refuse = (reason: 'fileSize' | 'fileError') => {
    setLocalError(reason);
    onChange?.();
  };

  const changeBusy = (busy: boolean) => {
    setIsBusy(busy);
    onBusy?.(busy);
  };

  const choose = async () => {
    // The busy flag is set only at `onCopy`, so `disabled` does not yet stop a second press at
    // this point.
    if (lastPress.isRepeated('choose')) return;
    lastPress.done('choose');
    setLocalError(undefined);
    // A `sizeLimit` of 2 becomes 2097152 bytes. Undefined or 0 means no limit.
    const limit = sizeLimit && MathLib.mul(sizeLimit, MEGABYTE);
    try {
      // `finally` ends the busy state on success, cancellation and failure alike, and does so
      // before `onChange` is called.
      const file = await pickImage({ limit, onCopy: () => changeBusy(true) }).finally(() =>
        changeBusy(false),
      );
      // Nothing was picked, so the parent keeps its current value.
      if (!file) return;
      const { name, uri, type, size } = file;
      // A file of exactly the limit is accepted.
      if (limit && size > limit) refuse('fileSize');
      else onChange?.({ name, uri, type });
    } catch {
      refuse('fileError');
    }
  };

  // The component's own error takes precedence over the caller's text. Both are keys that
  // `errorText` translates.
  const note = localError ?? helperText;

  return (
    <SvView style={[GlobalStyles.gp1, { width, maxWidth: '100%' }]}>
      <SvPressable
        aria-label={value ? `${t('uploadImage')}: ${value.name}` : t('uploadImage')}
        aria-busy={isBusy}
        disabled={isBusy}
        onPress={choose}
        style={[
          GlobalStyles.gp2,
          {
            height,
            backgroundColor: colors.background,
            borderRadius: 4,
            borderWidth: 1,
            borderStyle: 'dashed',
            borderColor: isWrong ? colors.error : colors.border,
            alignItems: 'center',
            justifyContent: 'center',
            overflow: 'hidden',
          },
        ]}
      >
        {isBusy ? (
          <SvLoader />
        ) : value ? (
          <SvImage networkSrc={value.uri} width="100%" height="100%" resizeMode="contain" />
        ) : (
          <>
            <SvIcon name="upload_file" />
            <SvText variant="caption-regular" color="textSecondary">
              {t('uploadImage')}
            </SvText>
          </>
        )}
      </SvPressable>
      <SvView style={GlobalStyles.flexRowBetween}>
        {isWrong ? (
          <SvText aria-live="polite" variant="caption-regular" color="error">
            {note ? errorText(note) : ''}
          </SvText>
        ) : sizeLimit ? (
          <SvText variant="caption-regular" color="textSecondary">
            {t('imageLimit', { limit: sizeLimit })}
          </SvText>
        ) : (
          <SvView />
        )}
        {enableUploadButton ? (
          <SvButton2
            size="xsm"
            variant="text"
            icon="autorenew"
            color="secondary"
            disabled={isBusy}
            onPress={choose}
          >
            {t('reUpload')}
          </SvButton2>
        ) : null}
      </SvView>
    </SvView>
  );
};
