/*
 * Shows the total of the user's assets with a button that leads to the spot wallet. The outer
 * component subscribes to the job that supplies the total, and passes plain values to a memoized
 * card that does the drawing.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ArrowButton, WalletOverview } from '#/components';
import { useAppNavigation } from '#/data/ui/navigation';
import { useText } from '#/data/ui/useText';
import { useFocusRialEqJob } from '#/jobs/fundJobs';
import { SvCard } from '#/kit';

type WalletCardProps = {
  total: number;
  loading: boolean;
  error: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * The memo compares the props shallowly, so a run of the job that changes neither the total nor
 * the two flags does not redraw the card. A caller that passes a new style object in each render
 * would defeat this.
 */
const WalletCard = memo(({ total, loading, error, style }: WalletCardProps) => {
  const text = useText({ namespace: 'home' });
  const { navigateWalletScreen } = useAppNavigation();
  return (
    <SvCard topRounded bottomRounded roundSize="lg" style={style}>
      <WalletOverview
        title={text('assetsOverview')}
        titleVariant="subtitle1-regular"
        value={total}
        valueVariant="h3-bold"
        loading={loading}
        error={error}
        titleEndComponent={
          <ArrowButton variant="text" color="primary" onPress={() => navigateWalletScreen('SPOT')}>
            {text('walletDetails')}
          </ArrowButton>
        }
      />
    </SvCard>
  );
});

export const HomeWalletOverviewView = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { rialEq, isLoading, isError } = useFocusRialEqJob();
  return <WalletCard total={rialEq} loading={isLoading} error={isError} style={style} />;
};
