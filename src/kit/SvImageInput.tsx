import { useState } from 'react';
import type { DimensionValue } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { type PickedFile, pickImage } from '#/platform/pickers';
import { GlobalStyles } from '#/theme/globalStyles';
import { MathLib } from '#/utils/mathLib';
import { SvButton2 } from './SvButton2';
import { SvIcon } from './SvIcon';
import { SvImage } from './SvImage';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { SvView } from './SvView';

export type SvImageInputProps = {
  value?: PickedFile | null;
  /** Gets nothing after a refusal or a failure. */
  onChange?: (file?: PickedFile) => void;
  /** In megabytes. */
  sizeLimit?: number;
  error?: boolean;
  /** A key of the errors texts. */
  helperText?: string;
  width?: DimensionValue;
  height?: DimensionValue;
  enableUploadButton?: boolean;
};

const MEGABYTE = 1048576;

export const SvImageInput = ({
  value,
  onChange,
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
  const isWrong = error || Boolean(localError);

  const refuse = (reason: 'fileSize' | 'fileError') => {
    setLocalError(reason);
    onChange?.();
  };

  const choose = async () => {
    setLocalError(undefined);
    try {
      const file = await pickImage();
      if (!file) return;
      const { name, uri, type, size = 0 } = file;
      if (sizeLimit && size > MathLib.mul(sizeLimit, MEGABYTE)) refuse('fileSize');
      else onChange?.({ name, uri, type });
    } catch {
      refuse('fileError');
    }
  };

  const note = localError ?? helperText;

  return (
    <SvView style={[GlobalStyles.gp1, { width, maxWidth: '100%' }]}>
      <SvPressable
        aria-label={value ? `${t('uploadImage')}: ${value.name}` : t('uploadImage')}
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
        {value ? (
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
          <SvButton2 size="xsm" variant="text" icon="autorenew" color="secondary" onPress={choose}>
            {t('reUpload')}
          </SvButton2>
        ) : null}
      </SvView>
    </SvView>
  );
};
