import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvText, SvView } from '#/kit';
import { isRightToLeft } from '#/platform/layoutDirection';
import { AddressTypeEnum } from '#/services/withdraw/types';
import type { ColorToken } from '#/theme/tokens';

const WIDTH = 58;
const HEIGHT = 16;

const LOOKS = {
  [AddressTypeEnum.WHITELIST]: {
    text: 'whitelist',
    background: 'primary600',
    color: 'textPrimary',
  },
  [AddressTypeEnum.FAVORITE]: { text: 'favorite', background: 'secondary900', color: 'textWhite' },
} as const satisfies Record<AddressTypeEnum, Record<string, ColorToken | string>>;

/** A vertical label at the edge of an address card that names the type of the address. */
export const AddressBadge = ({ type }: { type: AddressTypeEnum }) => {
  const text = useText({ namespace: 'addresses' });
  const { colors } = useAppTheme();
  // The server may introduce types that this version doesn't know: they get no badge.
  const look = LOOKS[type] as (typeof LOOKS)[AddressTypeEnum] | undefined;
  if (!look) return null;
  const inwards = isRightToLeft() ? '-90deg' : '90deg';
  return (
    <SvView
      style={{
        position: 'absolute',
        top: '50%',
        start: (HEIGHT - WIDTH) / 2,
        width: WIDTH,
        height: HEIGHT,
        marginTop: -HEIGHT / 2,
        transform: [{ rotate: inwards }],
        borderTopStartRadius: 8,
        borderTopEndRadius: 8,
        backgroundColor: colors[look.background],
      }}
    >
      <SvText variant="overline-regular" color={look.color} textAlign="center" numberOfLines={1}>
        {text(look.text)}
      </SvText>
    </SvView>
  );
};
