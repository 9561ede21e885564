/*
 * Lists the remaining security settings: password, pin code, biometrics, hidden funds and a link
 * to address management. The switches share one row component and take their values from stored
 * preferences, so a switch moves only when its preference changes. What a press does differs per
 * row: it opens a page, asks for a biometric check first or toggles at once.
 */
import { useEffect, useState } from 'react';
import { useBiometricPrefs, useHideFundsPrefs, usePinCodePrefs } from '#/data/app/preferences';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { SvListItem, SvListSection, SvSwitch } from '#/kit';
import { Biometrics } from '#/screens/Lock/biometrics';
import { GlobalStyles } from '#/theme/globalStyles';
import { Password } from './Password';
import { ROW_STYLE } from './rowStyle';

type SwitchRowProps = { title: string; value: boolean; disabled?: boolean; onPress: () => void };

/**
 * The row and the switch inside it call the same handler, so a press on either has the same
 * effect.
 */
const SwitchRow = ({ title, value, disabled, onPress }: SwitchRowProps) => (
  <SvListItem
    title={title}
    disabled={disabled}
    style={ROW_STYLE}
    right={<SvSwitch value={value} disabled={disabled} onChange={onPress} />}
    onPress={onPress}
  />
);

/** The switch only displays the state. A press opens the page that sets or removes the pin. */
const PinCode = ({ title }: { title: string }) => {
  const { navigate } = useAppNavigation();
  const { pref } = usePinCodePrefs();
  return <SwitchRow title={title} value={pref} onPress={() => navigate('PIN_CODE', {})} />;
};

/**
 * Taken from the library call itself. The state below adds undefined for the time before the
 * answer arrives, whereas null is the answer that disables the switch.
 */
type BiometryType = Awaited<ReturnType<typeof Biometrics.getSupportedBiometryType>>;

const Biometric = ({ title }: { title: string }) => {
  const { pref, togglePref } = useBiometricPrefs();
  const [biometryType, setBiometryType] = useState<BiometryType>();

  // Asked once per mount; the result is kept in state.
  useEffect(() => {
    void Biometrics.getSupportedBiometryType().then(setBiometryType);
  }, []);

  // The prompt guards both directions, switching on as well as off. Nothing happens if it isn't
  // passed or if no biometry type is known yet.
  const toggle = async () => {
    if (biometryType && (await Biometrics.promptBiometry('Confirm Biometry'))) togglePref();
  };
  // Compared strictly with null, so the row isn't disabled while the type is still being looked
  // up; a press during that time has no effect.
  return <SwitchRow title={title} value={pref} disabled={biometryType === null} onPress={toggle} />;
};

/**
 * Needs no confirmation, unlike the biometric row: the press toggles the preference directly.
 */
const HideFunds = ({ title }: { title: string }) => {
  const { pref, togglePref } = useHideFundsPrefs();
  return <SwitchRow title={title} value={pref} onPress={togglePref} />;
};

export const SecurityOtherView = () => {
  const text = useText({ namespace: 'security' });
  const { navigate } = useAppNavigation();
  return (
    <SvListSection title={text('otherSettings')} style={GlobalStyles.mt4}>
      <Password />
      <PinCode title={text('pinCode')} />
      <Biometric title={text('biometric')} />
      <HideFunds title={text('hideAssets')} />
      <SvListItem
        arrowEnd
        title={text('addressManagement')}
        onPress={() => navigate('ADDRESS_MANAGEMENT', {})}
      />
    </SvListSection>
  );
};
