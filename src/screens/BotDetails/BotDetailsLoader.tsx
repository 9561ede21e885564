/*
 * Draws shimmer blocks in the shape of content that is still loading. One component stands in for
 * the header card and derives its number of rows from its props, the other stands in for a tab and
 * reads its rows from a table of widths. Both use the same helper for the single blocks.
 */
import { SvCard, SvShimmer, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const block = (width: number, height = 16) => (
  <SvShimmer variant="rounded" width={width} height={height} />
);

/** The rows for the date and the running time. */
const FIXED_ROWS = 2;

type BotDetailsLoaderProps = { hasMarket: boolean; itemsCount: number };

/** The placeholder for the header while the bot is loading. */
export const BotDetailsLoader = ({ hasMarket, itemsCount }: BotDetailsLoaderProps) => {
  // Matches the rows that the real header shows below its status line. A bot with a market and one
  // header item gives 2 + 1 + 1 = 4.
  const rows = FIXED_ROWS + itemsCount + (hasMarket ? 1 : 0);
  return (
    <SvCard topRounded bottomRounded style={GlobalStyles.gp4}>
      <SvView style={GlobalStyles.flexRowBetween}>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
          {block(16)}
          {block(60)}
          {block(14, 14)}
        </SvView>
        {block(56, 24)}
      </SvView>
      {Array.from({ length: rows }, (_, row) => (
        <SvView key={row} style={GlobalStyles.flexRowBetween}>
          {block(90)}
          {block(120)}
        </SvView>
      ))}
    </SvCard>
  );
};

/**
 * The block widths of each row, from top to bottom. A label of 0 means that the row has no label:
 * only the value block is drawn, and it moves to the end of the row.
 */
const ROWS = {
  profit: [
    { label: 90, value: 140 },
    { label: 130, value: 60 },
    { label: 100, value: 110 },
    { label: 80, value: 120 },
    { label: 0, value: 180 },
  ],
  details: [
    { label: 80, value: 150 },
    { label: 100, value: 30 },
    { label: 90, value: 90 },
    { label: 80, value: 100 },
    { label: 100, value: 110 },
    { label: 0, value: 220 },
    { label: 90, value: 90 },
    { label: 80, value: 60 },
    { label: 60, value: 100 },
  ],
};

/** The placeholder for the rows of a tab. */
export const SpotGridDetailsLoader = ({ section }: { section: keyof typeof ROWS }) => (
  <SvView style={[GlobalStyles.gp5, GlobalStyles.p2]}>
    {ROWS[section].map(({ label, value }, row) => (
      <SvView key={row} style={label ? GlobalStyles.flexRowBetween : GlobalStyles.flexRowEnd}>
        {label ? block(label) : null}
        {block(value)}
      </SvView>
    ))}
  </SvView>
);
