import type { ReactNode } from 'react';
import { useAppNavigation } from '#/data/ui/navigation';
import { SvIconButton, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type TransactionsSpotHeaderProps = {
  currencyId?: number;
  /** Whether the list can be narrowed to a currency. */
  show?: boolean;
  children: ReactNode;
};

export const TransactionsSpotHeader = ({
  currencyId,
  show = true,
  children,
}: TransactionsSpotHeaderProps) => {
  const { navigate } = useAppNavigation();
  return (
    <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.pb3]}>
      {children}
      {show ? (
        <SvIconButton
          icon="filter_alt"
          size={20}
          // Otherwise what the filter hides would look lost.
          iconColor={currencyId ? 'main' : undefined}
          hitSlop={12}
          onPress={() => navigate('TRANSACTIONS_SPOT_FILTER', { currencyId })}
        />
      ) : null}
    </SvView>
  );
};
