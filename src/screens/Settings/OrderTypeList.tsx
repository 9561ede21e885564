/*
 * Turns a set of flags into rows with checkboxes. The list keeps no state: a press reports only
 * the order type, and the parent has to work out the new flag and pass it back.
 */
import { useText } from '#/data/ui/useText';
import { SvCheckbox, SvListItem, SvText } from '#/kit';
import { CardLayout } from '#/layouts';
import type { ConfirmedOrderType, OrderTypeFlags } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';

type OrderTypeListProps = {
  description: string;
  /**
   * A missing key means no row, whereas a key set to false gives an unchecked row.
   */
  flags: Partial<OrderTypeFlags>;
  onToggle: (type: ConfirmedOrderType) => void;
};

/** A settings page with a checkbox for each order type. */
export const OrderTypeList = ({ description, flags, onToggle }: OrderTypeListProps) => {
  const text = useText({ namespace: 'trade' });
  // The rows follow the key order of `flags`. Object.keys returns string[], hence the cast.
  const types = Object.keys(flags) as ConfirmedOrderType[];
  return (
    <CardLayout style={GlobalStyles.pt4}>
      <SvText color="textSecondary" style={[GlobalStyles.px4, GlobalStyles.mb4]}>
        {description}
      </SvText>
      {types.map((type) => {
        // The text keys are the lowercase order types: 'LIMIT' looks up 'limit'.
        const title = text(type.toLowerCase() as Lowercase<ConfirmedOrderType>);
        const toggle = () => onToggle(type);
        return (
          <SvListItem
            key={type}
            title={title}
            textColor="textPrimary"
            right={<SvCheckbox value={flags[type]} onChange={toggle} />}
            onPress={toggle}
          />
        );
      })}
    </CardLayout>
  );
};
