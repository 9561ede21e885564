/*
 * The first step of the offer: asks whether to save the address and lists its details, with a
 * checkbox to stop such offers. It keeps no state; the checkbox only reports a toggle, and the
 * parent stores the choice when the sheet closes.
 */
import { KeyValue } from '#/components/KeyValue/KeyValue';
import type { AddressInfo } from '#/constants/routes';
import { useText } from '#/data/ui/useText';
import { SvCard, SvCheckbox, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type SaveAddressInfoProps = {
  addressInfo: AddressInfo;
  isLastOffer: boolean;
  onToggle: () => void;
};

export const SaveAddressInfo = ({ addressInfo, isLastOffer, onToggle }: SaveAddressInfoProps) => {
  const text = useText({ namespace: 'addresses' });
  const { network, memo, address } = addressInfo;
  // The names double as the last part of the translation keys, and `as const` keeps them literal
  // for that. A row without a value is skipped, so an address with no memo shows just network and
  // address.
  const rows = [
    { name: 'network', value: network.name },
    { name: 'memo', value: memo },
    { name: 'address', value: address },
  ] as const;
  return (
    <SvView style={GlobalStyles.gp4}>
      <SvText variant="body2-medium">{text('saveFavoriteAddressQuestion')}</SvText>
      <SvCard variant="outlined" style={GlobalStyles.gp2}>
        {rows.map(({ name, value }) =>
          value ? (
            <SvCard key={name} bgColor="backgroundPaper">
              <KeyValue
                yAlign="flex-start"
                gap={4}
                label={text(`saveFavoriteAddressFields.${name}`)}
                valueComponent={
                  <SvView style={{ flexShrink: 1, maxWidth: '80%' }}>
                    <SvText ltr forceEn variant="body2-regular" textAlign="right">
                      {value}
                    </SvText>
                  </SvView>
                }
              />
            </SvCard>
          ) : null,
        )}
      </SvCard>
      <SvCheckbox value={isLastOffer} label={text('dontShowAgain')} onChange={onToggle} />
    </SvView>
  );
};
