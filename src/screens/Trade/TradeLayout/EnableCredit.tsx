/*
 * Shows a labelled switch for credit, with an explanation in a modal. The parent owns the state:
 * the switch displays `value` and reports presses through `onChange`.
 */
import { memo } from 'react';
import { KeyValue } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvSwitch } from '#/kit';

/**
 * `onChange` is not compared by `memo`, so it must stay valid until `value` changes.
 */
type EnableCreditProps = { value: boolean; onChange: () => void };

export const EnableCredit = memo(
  ({ value, onChange }: EnableCreditProps) => {
    const text = useText({ namespace: 'margin' });
    return (
      <KeyValue
        xAlign="flex-start"
        gap={2}
        label={text('trading.enable')}
        labelProps={{ variant: 'body1-regular', color: 'textPrimary' }}
        info={text('trading.enableInfo')}
        infoType="modal"
        valueComponent={
          <SvSwitch
            aria-label={text('trading.enable')}
            color="iconMain2"
            value={value}
            onChange={onChange}
          />
        }
      />
    );
  },
  (before, after) => before.value === after.value,
);
