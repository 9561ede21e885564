import { useEffect, useRef, useState } from 'react';
import Animated from 'react-native-reanimated';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvText } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import type { ColorToken } from '#/theme/tokens';

const FADE = 500;
const HOLD = 1000;

const AnimatedSvText = Animated.createAnimatedComponent(SvText);

/** Green after a price rise, red after a fall, undefined one second after the last change. */
const useFlash = (price?: number, uniqueId?: number | string) => {
  const seen = useRef({ price, uniqueId });
  const [flash, setFlash] = useState<ColorToken>();

  useEffect(() => {
    const before = seen.current;
    seen.current = { price, uniqueId };
    if (before.uniqueId !== uniqueId || !before.price || !price) {
      setFlash(undefined);
      return;
    }
    if (before.price === price) return;
    setFlash(price > before.price ? 'success' : 'error');
    const timer = setTimeout(() => setFlash(undefined), HOLD);
    return () => clearTimeout(timer);
  }, [price, uniqueId]);

  return flash;
};

type AnimatedTextProps = SvTextProps & {
  /** Compared with the previous render to detect a change. The displayed text is `children`. */
  price?: number;
  /** Identifies what the price belongs to. Prices with different ids are not compared. */
  uniqueId?: number | string;
};

export const AnimatedText = ({
  price,
  uniqueId,
  color = 'textPrimary',
  style,
  ...textProps
}: AnimatedTextProps) => {
  const { colors } = useAppTheme();
  const flash = useFlash(price, uniqueId);
  return (
    <AnimatedSvText
      {...textProps}
      style={[
        style,
        {
          color: colors[flash ?? color],
          transitionProperty: 'color',
          transitionDuration: FADE,
        },
      ]}
    />
  );
};
