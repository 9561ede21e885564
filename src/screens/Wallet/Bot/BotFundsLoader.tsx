import { SvCard, SvShimmer, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const BalanceLine = () => (
  <SvView style={GlobalStyles.flexRowBetween}>
    <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
      <SvShimmer variant="circular" width={32} height={32} />
      <SvView style={GlobalStyles.gp1}>
        <SvShimmer width={64} />
        <SvShimmer width={40} />
      </SvView>
    </SvView>
    <SvView style={[GlobalStyles.alignItemsEnd, GlobalStyles.gp1]}>
      <SvShimmer width={72} />
      <SvShimmer width={96} />
    </SvView>
  </SvView>
);

const InfoLine = () => (
  <SvView style={GlobalStyles.flexRowBetween}>
    <SvShimmer width={80} />
    <SvShimmer width={112} />
  </SvView>
);

/**
 * The inner card stands for the box of balances, and the two lines below it for the fund and the
 * profit.
 */
const CardLoader = () => (
  <SvCard variant="outlined" style={GlobalStyles.gp4}>
    <SvShimmer width={160} height={20} />
    <SvCard bgColor="background" topRounded bottomRounded style={GlobalStyles.gp4}>
      <BalanceLine />
      <BalanceLine />
    </SvCard>
    <InfoLine />
    <InfoLine />
  </SvCard>
);

/**
 * One loader draws two cards, so the list's three placeholder rows show six.
 */
export const BotFundsLoader = () => (
  <SvView style={[GlobalStyles.px4, GlobalStyles.gp4]}>
    <CardLoader />
    <CardLoader />
  </SvView>
);
