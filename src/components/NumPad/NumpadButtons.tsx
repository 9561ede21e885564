/*
 * Draws the keys of the number pad and reports presses without holding any state: the parent
 * decides what a digit or a backspace does to the pin. Three rows come from a table, and the last
 * row is built by hand because zero sits between two keys that aren't digits.
 */
import { useSafeArea } from '#/data/ui/window';
import { SvIconButton, SvPressable, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const KEY_SIZE = 80;
/** Height of the other content on pages with a number pad: small screens get lower keys. */
const BESIDE_KEYS = 320;
const NUMPAD_ITEMS = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
];

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const row = [
  GlobalStyles.flexRowReverse,
  { width: 380, maxWidth: '100%', justifyContent: 'space-evenly' } as const,
];

type NumpadButtonsProps = {
  showBiometric?: boolean;
  onClick: (digit: number) => void;
  onBack: () => void;
  onChangeMode?: () => void;
};

export const NumpadButtons = ({
  showBiometric,
  onClick,
  onBack,
  onChangeMode,
}: NumpadButtonsProps) => {
  const { safeHeight } = useSafeArea();
  // Four rows share the height that the other content leaves. With a safe height of 600 a key is
  // (600 - 320) / 4 = 70 high, and from 640 upwards it stays at 80.
  const key = {
    width: KEY_SIZE,
    height: Math.min(KEY_SIZE, (safeHeight - BESIDE_KEYS) / 4),
    borderRadius: KEY_SIZE / 2,
  };
  const digitKey = (digit: number) => (
    <SvPressable key={digit} touchable style={[key, centred]} onPress={() => onClick(digit)}>
      <SvText variant="h1-bold" style={{ fontSize: 28 }}>
        {digit}
      </SvText>
    </SvPressable>
  );

  // Without biometrics an empty view of the same size takes the place of that key, so zero stays
  // in the middle column.
  return (
    <SvView>
      {NUMPAD_ITEMS.map((digits) => (
        <SvView key={digits[0]} style={row}>
          {digits.map(digitKey)}
        </SvView>
      ))}
      <SvView style={row}>
        {showBiometric ? (
          <SvIconButton
            icon="fingerprint"
            size={32}
            iconColor="secondary"
            style={key}
            onPress={() => onChangeMode?.()}
          />
        ) : (
          <SvView style={key} />
        )}
        {digitKey(0)}
        <SvIconButton icon="backspace_Fill" size={32} style={key} onPress={onBack} />
      </SvView>
    </SvView>
  );
};
