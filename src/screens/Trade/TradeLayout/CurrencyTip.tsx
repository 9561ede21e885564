/*
 * Loads the notice for a currency and shows it as a hint in the user's language.
 */
import { useFocusQuery } from '#/data/ui/screenEvents';
import { useLang } from '#/data/ui/useText';
import { SvHint } from '#/kit';
import { CoreChapar } from '#/services/core/coreChapar';
import { GlobalStyles } from '#/theme/globalStyles';

/** The server's notice about a currency. If dismissed, it is hidden until the currency changes. */
export const CurrencyTip = ({ currencyId }: { currencyId: number }) => {
  const { isEn } = useLang();
  // The id is part of the key, so one currency never shows the cached notice of another.
  const { data: tip } = useFocusQuery({
    queryKey: ['currency-tip', currencyId],
    queryFn: () => CoreChapar.getCurrencyTip({ currencyId }),
    select: (answer) => answer,
  });
  const text = isEn ? tip?.en : tip?.fa;
  if (!text) return null;
  // The `key` remounts the hint for another currency, which resets its dismissed state.
  return (
    <SvHint
      key={currencyId}
      dismissible
      variant="warning"
      textProps={{ variant: 'caption-regular', color: 'textSecondary' }}
      style={[GlobalStyles.mx4, GlobalStyles.mb4]}
    >
      {text}
    </SvHint>
  );
};
