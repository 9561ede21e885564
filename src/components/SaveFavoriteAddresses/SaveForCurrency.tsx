/*
 * A collapsible settings card with a switch that limits a saved address to one currency. The value
 * is controlled: the form holds it and gets the new one through `onChange`. The currency ID serves
 * just to show the name in the sentence beside the switch.
 */
import { useText } from '#/data/ui/useText';
import { SvAccordion, SvCard, SvIcon, SvSwitch, SvText, SvTooltip, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { SearchingFunctions } from '#/models/currencyLookup';
import { GlobalStyles } from '#/theme/globalStyles';

type SaveForCurrencyProps = {
  value: boolean;
  /**
   * Gets the negation of the current `value`, not what the switch reports, so the form stays the
   * single source.
   */
  onChange: (value: boolean) => void;
  /**
   * Looked up while rendering, so the ID should be one that the currency list knows.
   */
  currencyId: number;
};

/** Restricts the saved address to the withdrawn currency instead of the whole network. */
export const SaveForCurrency = ({ value, onChange, currencyId }: SaveForCurrencyProps) => {
  // The tooltip text is also the accessible label of the switch, since the visible sentence isn't
  // linked to it.
  const text = useText({ namespace: 'addresses' });
  return (
    <SvCard bgColor="backgroundPaper">
      <SvAccordion
        headerSlot={
          <SvText variant="caption-bold">
            <RichText
              ns="addresses"
              i18nKey="otherSettings"
              components={[<SvText key="aside" variant="caption-regular" />]}
            />
          </SvText>
        }
        wrapperStyle={GlobalStyles.w100}
      >
        <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2, GlobalStyles.pt2]}>
          <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.flexShrink, GlobalStyles.gp1]}>
            <SvText variant="caption-regular" style={GlobalStyles.flexShrink}>
              <RichText
                ns="addresses"
                i18nKey="currencyExclusiveTitleSave"
                values={{ currency: SearchingFunctions.findCurrencyById(currencyId).nameText() }}
                components={[<SvText key="currency" variant="caption-bold" />]}
              />
            </SvText>
            <SvTooltip title={text('currencyExclusiveTooltip')}>
              <SvIcon name="info" size={16} />
            </SvTooltip>
          </SvView>
          <SvSwitch
            aria-label={text('currencyExclusiveTooltip')}
            value={value}
            onChange={() => onChange(!value)}
          />
        </SvView>
      </SvAccordion>
    </SvCard>
  );
};
