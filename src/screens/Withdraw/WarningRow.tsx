/*
 * Renders one translated withdrawal warning as a list row, with bold text for a value and, if an
 * anchor is given, a pressable link to the commissions page.
 */
import { COMMISSION_URL } from '#/constants/env';
import { SvListItem, SvText } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';

type WarningRowProps = {
  /**
   * Becomes part of the translation key, so 10 reads `warnings.10`. 'contract' also makes the
   * value left-to-right and forces the English form.
   */
  name: 2 | 4 | 6 | 10 | 11 | 12 | 'contract';
  /** Adds a link to this section of the commissions page. */
  anchor?: string;
  /**
   * Inserted into the translated text; meant to go with the name 'contract'.
   */
  contract?: string;
};

/** A warning with its important parts in bold. */
export const WarningRow = ({ name, anchor, contract }: WarningRowProps) => (
  <SvListItem
    variant="simple"
    title={
      <SvText variant="caption-regular" style={GlobalStyles.py1}>
        <RichText
          ns="withdraw"
          i18nKey={`warnings.${name}`}
          values={{ contract }}
          components={[
            <SvText
              key="value"
              variant="caption-bold"
              ltr={name === 'contract'}
              forceEn={name === 'contract'}
            />,
            <SvText
              key="link"
              variant="caption-bold"
              {...(anchor && {
                role: 'link',
                color: 'textMain',
                // Spread in only with an anchor; without one the second element is plain bold
                // text.
                onPress: () => void DeviceFunction.openLink(COMMISSION_URL(anchor)),
              })}
            />,
          ]}
        />
      </SvText>
    }
  />
);
