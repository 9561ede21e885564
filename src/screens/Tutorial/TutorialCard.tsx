/*
 * Draws one of the two cards below a product's introduction. The type picks the icon, the texts
 * and what a press does: the text card opens the product's page itself, while the video card
 * leaves the change of view to its parent through onSelectVideo. A disabled card is faded and
 * takes no presses.
 */
import { PRODUCT_LANDING_URL } from '#/constants/env';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvCard, SvIcon, SvPressable, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';

type TutorialCardProps = {
  product: string;
  type: 'text' | 'video';
  disabled: boolean;
  onSelectVideo?: () => void;
};

/**
 * Must have an icon for each card type, as the type is used directly as the key.
 */
const ICONS = { text: 'newsmode', video: 'play_circle' } as const;
/**
 * Side of the square behind the icon. The icon's size is 16, which leaves 4 on each side.
 */
const CHIP = 24;

/** Opens the text tutorial on the website, or the list of videos. */
export const TutorialCard = ({ product, type, disabled, onSelectVideo }: TutorialCardProps) => {
  const text = useText({ namespace: 'tutorial' });
  const { colors } = useAppTheme();
  // Key of the product's name. The name is translated first and then inserted into the card's
  // description.
  const nameKey: string = `${product}.t`;
  return (
    <SvPressable
      disabled={disabled}
      aria-disabled={disabled}
      onPress={() => {
        // Without a callback, a press on the video card does nothing.
        if (type === 'video') onSelectVideo?.();
        else void DeviceFunction.openLink(PRODUCT_LANDING_URL(product));
      }}
      style={[GlobalStyles.flex, { opacity: disabled ? 0.7 : 1 }]}
    >
      <SvCard
        variant="outlined"
        topRounded
        bottomRounded
        style={[GlobalStyles.flexGrow, GlobalStyles.gp2, { minHeight: 150 }]}
      >
        <SvView
          style={[
            GlobalStyles.flexRowCenter,
            GlobalStyles.radius2,
            {
              width: CHIP,
              height: CHIP,
              backgroundColor: disabled ? colors.secondary100 : colors.primary50,
            },
          ]}
        >
          <SvIcon
            name={ICONS[type]}
            size={16}
            color={disabled ? colors.iconSecondary : colors.iconMain2}
          />
        </SvView>
        <SvText variant="body2-bold" color="textTitle">
          {text(`${type}.t`)}
        </SvText>
        <SvText variant="caption-regular" color="textSecondary">
          {text(`${type}.d`, { product: text(nameKey) })}
        </SvText>
      </SvCard>
    </SvPressable>
  );
};
