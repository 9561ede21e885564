/*
 * Shows a hint line that, when pressed, opens a sheet comparing whitelisted and favourite
 * addresses. The open state lives in this component, and both the sheet's own closing and the
 * button at the bottom end it through the same handler. The texts come from the addresses
 * namespace; those with bold parts go through RichText, the plain ones straight into a tip.
 */
import type { ReactNode } from 'react';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvHint, SvListItem, SvModal, SvPressable, SvText, SvView } from '#/kit';
import { DashLine } from '#/kit/DashLine';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Made once outside the components, so each render hands RichText the same array. React asks for a
 * key on an element that sits in an array.
 */
const BOLD = [<SvText key="bold" variant="subtitle2-bold" />];

/**
 * Gives plain strings and RichText the same text style and list layout, which is why it takes
 * children and not a translation key.
 */
const Tip = ({ children }: { children: ReactNode }) => (
  <SvListItem
    variant="simple"
    title={
      <SvText variant="subtitle2-regular" style={GlobalStyles.py1}>
        {children}
      </SvText>
    }
  />
);

/** A hint that opens an explanation of safe and favourite addresses. */
export const AddressesDifference = () => {
  const text = useText({ namespace: 'addresses' });
  // Nothing outside needs to know whether the explanation is open, so the state stays here and the
  // parent passes no props.
  const { open, onOpen, onClose } = useOpenClose();
  return (
    <>
      <SvPressable touchable onPress={onOpen}>
        <SvHint
          iconSize={14}
          textProps={{ variant: 'caption-regular' }}
          style={[GlobalStyles.w100, { minHeight: 40 }]}
        >
          {text('favoriteVSWhiteAddress')}
        </SvHint>
      </SvPressable>
      <SvModal
        open={open}
        title={text('addressesDifference')}
        enableDynamicSizing
        onClose={onClose}
      >
        <SvView style={[GlobalStyles.px4, GlobalStyles.gp4]}>
          <SvView style={GlobalStyles.gp1}>
            <SvText variant="body2-bold">{`${text('whiteAddress')}:`}</SvText>
            <Tip>{text('addressDifferencesList.whiteAddress.tipOne')}</Tip>
            <Tip>
              <RichText
                ns="addresses"
                i18nKey="addressDifferencesList.whiteAddress.tipTwo"
                components={BOLD}
              />
            </Tip>
          </SvView>
          <DashLine />
          <SvView style={GlobalStyles.gp1}>
            <SvText variant="body2-bold">{`${text('favoriteAddress')}:`}</SvText>
            <Tip>
              <RichText
                ns="addresses"
                i18nKey="addressDifferencesList.favorite.tipOne"
                components={BOLD}
              />
            </Tip>
          </SvView>
          <SvButton2 variant="outlined" color="secondary" onPress={onClose}>
            {text('buttons.gotIt', { isCommon: true })}
          </SvButton2>
        </SvView>
      </SvModal>
    </>
  );
};
