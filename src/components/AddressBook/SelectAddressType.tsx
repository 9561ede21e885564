/*
 * Lets the user start a new address in two steps: a button opens a sheet with one card per address
 * type, and a pressed card hands its type to `onNavigate`. The open state lives here, while the
 * navigation itself is left to the caller. `usage` changes only the look of the button.
 */
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvCard, SvModal, SvPressable, SvText, SvView } from '#/kit';
import { AddressTypeEnum } from '#/services/withdraw/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { AddressBadge } from './AddressBadge';
import { CARD_STYLE } from './cardStyle';

/**
 * The cards appear in this order. Each name yields two text keys: 'whiteAddress' is the title and
 * 'whiteAddressDescription' the explanation, so a new entry needs both texts. `as const` keeps the
 * names literal, and with them the keys built from them.
 */
const KINDS = [
  { type: AddressTypeEnum.WHITELIST, name: 'whiteAddress' },
  { type: AddressTypeEnum.FAVORITE, name: 'favoriteAddress' },
] as const;

type SelectAddressTypeProps = {
  /** "select-address" shows a full-width button, "address-management" a small link. */
  usage?: 'select-address' | 'address-management';
  onNavigate: (type: AddressTypeEnum) => void;
};

/** Button for a new address. It first opens a sheet to choose the type of the address. */
export const SelectAddressType = ({
  usage = 'select-address',
  onNavigate,
}: SelectAddressTypeProps) => {
  const text = useText({ namespace: 'addresses' });
  const { open, onOpen, onClose } = useOpenClose();
  const look =
    usage === 'select-address'
      ? ({ fullWidth: true } as const)
      : ({ size: 'sm', variant: 'link', textColor: 'textMain' } as const);
  return (
    <>
      <SvButton2 {...look} endIcon="add_circle" onPress={onOpen}>
        {text('addNewAddress')}
      </SvButton2>
      <SvModal open={open} title={text('addressTypeSelect')} enableDynamicSizing onClose={onClose}>
        <SvView style={[GlobalStyles.px4, GlobalStyles.gp4]}>
          <SvText>{text('addressTypeSelectText')}</SvText>
          {KINDS.map(({ type, name }) => (
            <SvPressable
              key={type}
              touchable
              onPress={() => {
                // The sheet is closed first, so that it is not still open if this screen stays
                // mounted behind the next one.
                onClose();
                onNavigate(type);
              }}
            >
              <SvCard variant="outlined" style={[CARD_STYLE, GlobalStyles.gp1]}>
                <AddressBadge type={type} />
                <SvText variant="body1-bold">{text(name)}</SvText>
                <SvText color="textSecondary">{text(`${name}Description`)}</SvText>
              </SvCard>
            </SvPressable>
          ))}
        </SvView>
      </SvModal>
    </>
  );
};
