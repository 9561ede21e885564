/*
 * Renders one pressable picture with a title per item and reports the id of the pressed one. The
 * selection is controlled: nothing is stored here, so the highlight moves once the parent passes
 * the new id back as `value`.
 */
import type { AppImage } from '#/constants/images';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvPressable, SvText, SvThemeImage, SvView } from '#/kit';
import type { TextKey } from '#/locales';
import { BASE_RADIUS, GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';

/**
 * The `Id` parameter carries the literal ids of the items through to `value` and `onChange`.
 */
export type ImageSelectItem<Id extends string = string> = {
  id: Id;
  /**
   * A translation key, not display text; it gives both the visible title and the accessibility
   * label.
   */
  title: TextKey<'common'>;
  src: { light: AppImage; dark: AppImage };
};

type ImageSelectProps<Id extends string> = {
  items: readonly ImageSelectItem<Id>[];
  /**
   * If it is absent or matches no item, no option is checked.
   */
  value?: Id;
  /** The pictures show a right-to-left page, so they are mirrored in left-to-right languages. */
  followsDirection?: boolean;
  /**
   * Also called when the option that is already selected is pressed.
   */
  onChange: (id: Id) => void;
};

const IMAGE_SIZE = 59;

/** A group of radio buttons with pictures. */
export const ImageSelect = <Id extends string>({
  items,
  value,
  followsDirection = false,
  onChange,
}: ImageSelectProps<Id>) => {
  const text = useText();
  const { colors } = useAppTheme();
  // A horizontal flip is applied when `followsDirection` is set and the layout is not
  // right-to-left. The flip is on a wrapper around the picture, so the title stays readable.
  const isMirrored = followsDirection && !DeviceFunction.isRTL();
  return (
    <SvView role="radiogroup" style={[GlobalStyles.flexRow, GlobalStyles.gp3]}>
      {items.map(({ id, title, src }) => (
        <SvPressable
          key={id}
          touchable
          role="radio"
          aria-checked={id === value}
          aria-label={text(title)}
          onPress={() => onChange(id)}
          style={[
            GlobalStyles.flex1,
            GlobalStyles.flexColCenter,
            GlobalStyles.gp2,
            GlobalStyles.py3,
            {
              borderWidth: 1,
              borderRadius: BASE_RADIUS * 2,
              borderColor: id === value ? colors.primary : colors.border,
            },
          ]}
        >
          <SvView style={isMirrored && { transform: [{ scaleX: -1 }] }}>
            <SvThemeImage {...src} size={IMAGE_SIZE} />
          </SvView>
          <SvText variant="subtitle2-regular" textAlign="center">
            {text(title)}
          </SvText>
        </SvPressable>
      ))}
    </SvView>
  );
};
