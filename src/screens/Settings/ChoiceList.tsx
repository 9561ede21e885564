/*
 * Draws one row per choice and marks the one equal to `chosen`. The list keeps no selection of its
 * own: a press goes to `onChoose`, and the mark moves only when the parent passes a new `chosen`.
 */
import { SvListItem, SvRadioButton, SvText } from '#/kit';
import { CardLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

type ChoiceListProps<Value extends string> = {
  description?: string;
  choices: readonly { value: Value; title: string }[];
  /**
   * A plain string, so a preference with a wider type fits too. If it equals none of the choices,
   * no row is marked.
   */
  chosen: string;
  /** Not called for the value that is already selected. */
  onChoose: (value: Value) => void;
};

/** A settings page on which the user selects one of several values. */
export const ChoiceList = <Value extends string>({
  description,
  choices,
  chosen,
  onChoose,
}: ChoiceListProps<Value>) => {
  // Shared by the row and its radio button, so both follow the same rule for the selected value.
  const choose = (value: Value) => {
    if (value !== chosen) onChoose(value);
  };
  return (
    <CardLayout style={GlobalStyles.pt4}>
      {description ? (
        <SvText color="textSecondary" style={[GlobalStyles.px4, GlobalStyles.mb4]}>
          {description}
        </SvText>
      ) : null}
      {choices.map(({ value, title }) => (
        <SvListItem
          key={value}
          title={title}
          textColor="textPrimary"
          right={
            <SvRadioButton
              checked={value === chosen}
              color={value === chosen ? 'primary' : 'textSecondary'}
              onPress={() => choose(value)}
            />
          }
          onPress={() => choose(value)}
        />
      ))}
    </CardLayout>
  );
};
