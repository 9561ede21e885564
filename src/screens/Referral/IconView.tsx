/*
 * Draws an icon on a filled disc with a thin ring around it, both in the primary colour.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvIcon, SvView } from '#/kit';
import type { SvIconProps } from '#/kit/SvIcon';

/**
 * The sizes depend on each other: a border of 1 and a padding of 5 on both sides leave 48 - 2 * 6
 * = 36, exactly the disc. Changing one means adjusting the others.
 */
const RING = 48;
const DISC = 36;

/** An icon on a disc with a ring around it. */
export const IconView = (props: SvIconProps) => {
  // The icon's size and colour are defaults, as the caller's props are spread after them.
  const { colors } = useAppTheme();
  return (
    <SvView
      style={{
        width: RING,
        height: RING,
        borderRadius: RING / 2,
        borderWidth: 1,
        borderColor: colors.primary,
        padding: 5,
      }}
    >
      <SvView
        center
        style={{
          width: DISC,
          height: DISC,
          borderRadius: DISC / 2,
          backgroundColor: colors.primary,
        }}
      >
        <SvIcon size={20} color={colors.surface} {...props} />
      </SvView>
    </SvView>
  );
};
