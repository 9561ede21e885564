/*
 * Renders the optional part of the address form, where a switch and a currency picker together tie
 * the address to one currency. It keeps no state of its own: each change goes to `onChange` as a
 * complete `otherSettings` object. The currencies on offer are derived from the networks in the
 * screen context.
 */
import { useMemo } from 'react';
import { CurrencySelect } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvAccordion, SvIcon, SvSwitch, SvText, SvTooltip, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { type CreateAddressForm, useCreateAddressContext } from './CreateAddressProvider';

type OtherSettingsProps = {
  value: CreateAddressForm['otherSettings'];
  /**
   * Handed to both the accordion and the currency picker inside it.
   */
  error?: { message?: string };
  onChange: (value: CreateAddressForm['otherSettings']) => void;
};

/** Limits the address to one currency. By default it is valid for all currencies of its network. */
export const OtherSettings = ({ value, error, onChange }: OtherSettingsProps) => {
  const text = useText({ namespace: 'addresses' });
  const { networks, selectedNetwork } = useCreateAddressContext();
  // Flipping the switch passes the currency along unchanged, so turning it off and on again brings
  // the earlier choice back. Choosing a currency reports the switch as on.
  const { currencyId, isCurrencyExclusive } = value;
  const typeId = selectedNetwork?.typeId;
  // The list has an entry for each pairing of network and currency, hence the `Set`. With the
  // entries type 1/currency 5, type 2/currency 5 and type 2/currency 8, choosing type 1 offers
  // [5], and without a network the result is [5, 8]. Until the networks are loaded it is an empty
  // list.
  const currenciesId = useMemo(() => {
    const served = networks?.filter((network) => !typeId || network.typeId === typeId);
    return [...new Set(served?.map((network) => network.currencyId))];
  }, [networks, typeId]);
  // Serves as the visible label and as the `aria-label` of the switch, so the two cannot drift
  // apart.
  const title = text('currencyExclusiveTitle');
  return (
    <SvAccordion
      error={error}
      headerSlot={
        <SvText variant="caption-bold">
          <RichText
            ns="addresses"
            i18nKey="otherSettings"
            components={[<SvText key="optional" variant="caption-regular" />]}
          />
        </SvText>
      }
      wrapperStyle={[GlobalStyles.w100, GlobalStyles.gp4]}
    >
      <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
        <SvView style={[GlobalStyles.flex1, GlobalStyles.flexRowStart, GlobalStyles.gp1]}>
          <SvText variant="subtitle2-regular" style={GlobalStyles.flexShrink}>
            {title}
          </SvText>
          <SvTooltip title={text('currencyExclusiveTooltip')}>
            <SvIcon name="info" size={14} />
          </SvTooltip>
        </SvView>
        <SvSwitch
          aria-label={title}
          value={isCurrencyExclusive}
          onChange={() => onChange({ isCurrencyExclusive: !isCurrencyExclusive, currencyId })}
        />
      </SvView>
      <CurrencySelect
        fullScreen
        dividerSeparator
        showLabel={false}
        placeholder={text('selectCryptoCurrency', { isCommon: true })}
        currenciesId={currenciesId}
        currencyId={currencyId}
        disabled={!isCurrencyExclusive}
        fieldError={error}
        onItemPress={(chosen) => onChange({ isCurrencyExclusive: true, currencyId: chosen })}
      />
    </SvAccordion>
  );
};
