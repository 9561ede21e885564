/*
 * Provides the price text and the quote symbol that the row variants share. Whether a symbol
 * appears depends on the digits in use and on the side of the price where it is placed.
 */
import {
  usePairLastTradePriceStr,
  usePairQuoteSymbol,
  usePairQuoteSymbolText,
} from '#/data/markets/pairs';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvText } from '#/kit';
import type { TextVariant } from '#/theme/textVariants';

const Caption = ({ children }: { children: string }) => (
  <SvText variant="caption-regular" color="textSecondary">
    {children}
  </SvText>
);

/**
 * Separate from `NamedSymbol`, so that each calls one hook and only the rendered one runs it.
 */
const LatinSymbol = ({ pairId }: { pairId: number }) => (
  <Caption>{usePairQuoteSymbol(pairId)}</Caption>
);

const NamedSymbol = ({ pairId }: { pairId: number }) => (
  <Caption>{usePairQuoteSymbolText(pairId)}</Caption>
);

type QuoteSymbolProps = { pairId: number; side?: 'start' | 'end' };

/** The quote currency: before the price with Latin digits, after it with Persian digits. */
export const QuoteSymbol = ({ pairId, side = 'start' }: QuoteSymbolProps) => {
  const { useEnNumber } = useAppTheme();
  // With Latin digits, `start` passes (true and true) and `end` gives null; with Persian digits it
  // is the reverse. A row can therefore place both sides and get one symbol.
  if (useEnNumber !== (side === 'start')) return null;
  return side === 'start' ? <LatinSymbol pairId={pairId} /> : <NamedSymbol pairId={pairId} />;
};

type ValueComponentProps = { pairId: number; textVariant?: TextVariant };

/**
 * `ltr` is set whatever the app's language, unlike the symbol, which changes sides.
 */
export const ValueComponent = ({ pairId, textVariant = 'body2-regular' }: ValueComponentProps) => (
  <SvText variant={textVariant} ltr>
    {usePairLastTradePriceStr(pairId)}
  </SvText>
);
