/*
 * Places one row per account beside a donut, both built from the same array, so a row's dot and
 * its slice share the color of that account. The rows are ordinary account items, so pressing one
 * in the legend opens the same wallet or note as in the accounts list. Without entries the donut
 * is left out.
 */
import { DonutChart } from '#/components';
import { SvView } from '#/kit';
import type { UserFundDetail } from '#/models/userFundDetail';
import { GlobalStyles } from '#/theme/globalStyles';
import { WalletAccountItem } from './WalletAccountItem';

/**
 * A radius of 4, half of the 8 by 8 box, makes it a circle.
 */
const Dot = ({ color }: { color: string }) => (
  <SvView style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: color }} />
);

/** A donut chart of the account totals, with the accounts as its legend. */
export const WalletHeaderChart = ({ data }: { data: UserFundDetail[] }) => (
  <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp4]}>
    <SvView style={GlobalStyles.flex1}>
      {data.map((detail) => (
        <WalletAccountItem
          key={detail.accountType}
          userFundDetail={detail}
          valueTextProps={{ variant: 'body2-bold' }}
          style={[GlobalStyles.px0, GlobalStyles.py2, { height: 40 }]}
        >
          <Dot color={detail.color} />
        </WalletAccountItem>
      ))}
    </SvView>
    {data.length > 0 ? (
      <DonutChart
        size={100}
        innerRadius={35}
        data={data.map(({ total, color, accountType }) => ({
          value: total,
          color,
          label: accountType,
        }))}
      />
    ) : null}
  </SvView>
);
