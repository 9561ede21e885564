import { useHideFundsPrefs } from '#/data/app/preferences';
import { SvIconButton } from '#/kit';
import { useIconLabel } from '#/kit/iconLabels';

/** The icon shows the current state, the label names the action. */
export const PrivacyModeIcon = () => {
  const { pref: isHidden, togglePref } = useHideFundsPrefs();
  const label = useIconLabel(isHidden ? 'visibility' : 'visibility_off');
  return (
    <SvIconButton
      icon={isHidden ? 'visibility_off' : 'visibility'}
      iconColor="primary"
      aria-label={label}
      hitSlop={10}
      onPress={togglePref}
    />
  );
};
