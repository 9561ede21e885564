import type { ReactNode } from 'react';
import { useText } from '#/data/ui/useText';
import { SvButton2 } from '#/kit';
import { FormLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';

type FilterFormProps = {
  children: ReactNode;
  onConfirm: () => void;
  onClear: () => void;
  /** Places the clear button before the confirm button. */
  clearFirst?: boolean;
};

/** The layout of a list's filter page, with buttons to apply and to clear the filters. */
export const FilterForm = ({ children, onConfirm, onClear, clearFirst }: FilterFormProps) => {
  const text = useText();
  return (
    <FormLayout
      onSubmit={onConfirm}
      buttonProps={{ style: GlobalStyles.flex1 }}
      buttonsStyle={clearFirst ? GlobalStyles.flexRowReverse : GlobalStyles.flexRow}
      endComponent={
        <SvButton2
          variant="outlined"
          color="secondary"
          style={{ width: '50%', flexShrink: 1 }}
          onPress={onClear}
        >
          {text('buttons.clearFilter')}
        </SvButton2>
      }
    >
      {children}
    </FormLayout>
  );
};
