import type { ReactNode } from 'react';
import { useAppNavigation } from '#/data/ui/navigation';
import { SvIconButton, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

type TransactionsSpotHeaderProps = {
  currencyId?: number;
  /** Shows the button that filters the list by currency. */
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
          // The color marks an active filter: otherwise the hidden records would seem to be lost.
          iconColor={currencyId ? 'main' : undefined}
          hitSlop={12}
          onPress={() => navigate('TRANSACTIONS_SPOT_FILTER', { currencyId })}
        />
      ) : null}
    </SvView>
  );
};
