/*
 * Shows the divider, gauge, loader and shimmer components from the kit in fixed configurations,
 * grouped under named Sample blocks. There is no state or handler here, so what appears depends on
 * the literal props alone.
 */
import { SvDivider, SvGauge, SvLoader, SvShimmer, SvText, SvView } from '#/kit';
import { Sample } from '../Sample';

/**
 * The gauge values double as React keys, so a repeated number in that array would produce
 * duplicate keys. The last shimmer wraps a child with loading off, next to three that have no
 * child.
 */
export const Display = () => (
  <>
    <Sample name="SvDivider">
      <SvDivider color="border" />
      <SvDivider size={4} color="primary" />
      <SvView row style={{ gap: 8 }}>
        <SvText>a</SvText>
        <SvDivider orientation="vertical" size={16} color="border" />
        <SvText>b</SvText>
      </SvView>
    </Sample>
    <Sample name="SvGauge 0, 25, 50, 75, 100" row>
      {[0, 25, 50, 75, 100].map((value) => (
        <SvGauge key={value} value={value} />
      ))}
    </Sample>
    <Sample name="SvLoader" row>
      <SvLoader />
      <SvLoader color="textPrimary" size={24} />
    </Sample>
    <Sample name="SvShimmer">
      <SvShimmer />
      <SvShimmer width={120} height={40} variant="rounded" />
      <SvShimmer width={40} height={40} variant="circular" />
      <SvShimmer loading={false}>
        <SvText>loaded</SvText>
      </SvShimmer>
    </Sample>
  </>
);
