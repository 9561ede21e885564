/*
 * Shows an icon button that opens the `TUTORIAL` screen for `product`. `hitSlop` extends the touch
 * area beyond the small icon.
 */
import { useAppNavigation } from '#/data/ui/navigation';
import { SvIconButton } from '#/kit';

export const TutorialButton = ({ product }: { product: string }) => {
  const { navigate } = useAppNavigation();
  return (
    <SvIconButton
      icon="school_Fill"
      size={24}
      iconColor="main2"
      hitSlop={8}
      onPress={() => navigate('TUTORIAL', { product })}
    />
  );
};
