/*
 * Fills a list with rows of shimmer bars while its data loads, with one bar for each column.
 */
import { SvShimmer, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Numbers the rows and, cut to `columns`, also the bars in a row: 3 columns give 0, 1, 2. More
 * than 12 columns would still give 12 bars.
 */
const ROWS = Array.from({ length: 12 }, (_, row) => row);

export const LoadingRows = ({ columns }: { columns: number }) =>
  ROWS.map((row) => (
    <SvView
      key={row}
      style={[
        GlobalStyles.flexRow,
        GlobalStyles.alignItemsCenter,
        GlobalStyles.gp4,
        { height: 26 },
      ]}
    >
      {ROWS.slice(0, columns).map((column) => (
        <SvView key={column} style={GlobalStyles.flex}>
          <SvShimmer height={14} width="100%" />
        </SvView>
      ))}
    </SvView>
  ));
