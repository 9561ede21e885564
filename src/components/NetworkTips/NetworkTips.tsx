/*
 * Shows the tips as list items with the children below them, or a shimmer while `loading` is set,
 * whatever the other props hold.
 */
import type { ReactNode } from 'react';
import type { NetworkTip } from '#/data/money/networks';
import { SvListItem, SvShimmer, SvView } from '#/kit';
import type { ColorToken } from '#/theme/tokens';

type NetworkTipsProps = {
  loading?: boolean;
  networkTips?: readonly NetworkTip[];
  iconColor?: ColorToken;
  children?: ReactNode;
};

/** The server's notes on a network. */
export const NetworkTips = ({ loading, networkTips, iconColor, children }: NetworkTipsProps) => {
  if (loading) return <SvShimmer width="100%" height={150} />;
  // Only an empty list hides the children too. An undefined list gets past this check, so the
  // children then appear without tips.
  if (networkTips?.length === 0) return null;
  return (
    <SvView>
      {networkTips?.map(({ description }) => (
        <SvListItem
          key={description.text}
          variant="simple"
          title={description.text}
          titleVariant="caption-regular"
          iconColor={iconColor}
        />
      ))}
      {children}
    </SvView>
  );
};
