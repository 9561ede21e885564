/*
 * Shows a picture with a caption and a check icon below it. The caller's image props pass through,
 * but `width`, `height` and `style` are set after the spread, so a `style` from the caller is
 * replaced.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvIcon, SvImage, SvText, SvView } from '#/kit';
import type { SvImageProps } from '#/kit/SvImage';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * `size` is left out because the picture is sized by `width` and `height`, 200 by 100 by default.
 */
type ImageSampleProps = Omit<SvImageProps, 'size'> & { title?: string };

/** An example of the photo that the user has to upload. */
export const ImageSample = ({
  width = 200,
  height = 100,
  title = '',
  ...image
}: ImageSampleProps) => {
  // Without a title the caption may be left with neighbouring spaces, so runs of spaces are
  // reduced to one.
  const text = useText();
  const { colors } = useAppTheme();
  return (
    <SvView style={[GlobalStyles.w100, GlobalStyles.alignItemsCenter, GlobalStyles.gp2]}>
      <SvImage
        resizeMode="cover"
        {...image}
        width={width}
        height={height}
        style={{ maxWidth: '100%' }}
      />
      <SvView style={[GlobalStyles.flexRowCenter, GlobalStyles.gp1]}>
        <SvIcon name="check_circle_Fill" size={16} color={colors.success} />
        <SvText variant="caption-regular">
          {text('imageSample', { title }).replace(/ +/g, ' ')}
        </SvText>
      </SvView>
    </SvView>
  );
};
