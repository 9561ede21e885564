/*
 * Opens a modal about market orders when the type of the surrounding form becomes 'MARKET', also
 * if it already is on mount. The effect only opens the modal; confirming and dismissing share one
 * callback that closes it.
 */
import { memo, useEffect, useState } from 'react';
import { IMAGE_SRC } from '#/constants/images';
import { useLatest } from '#/data/ui/timing';
import { useText } from '#/data/ui/useText';
import { SvImage, SvModal, SvText } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import { getState } from '#/state/access';
import { PrefsSelectors } from '#/state/prefs';
import { GlobalStyles } from '#/theme/globalStyles';
import { useTradeContext } from './TradeContext';

type NoticeProps = { open: boolean; onClose: () => void };

/**
 * Only `open` is compared, so the modal may keep the `onClose` of an earlier render. The callback
 * must therefore not depend on values that change between renders; a state setter is fine.
 */
export const MarketOrderNoticeConfirmModal = memo(
  ({ open, onClose }: NoticeProps) => {
    const text = useText({ namespace: 'trade' });
    return (
      <SvModal
        enableDynamicSizing
        title={text('marketOrderNotice.title')}
        open={open}
        onClose={onClose}
      >
        <ConfirmModalLayout enableDynamicSizing contentStyle={GlobalStyles.gp4} onConfirm={onClose}>
          <SvImage
            source={IMAGE_SRC.MARKET_NOTICE}
            size={120}
            style={GlobalStyles.alignSelfCenter}
          />
          <SvText variant="subtitle2-regular">{text('marketOrderNotice.text')}</SvText>
        </ConfirmModalLayout>
      </SvModal>
    );
  },
  (before, after) => before.open === after.open,
);

/** Warns about the price of market orders each time the form switches to this type. */
export const TradeFormMarketOrderNoticeView = () => {
  const { side, type } = useTradeContext();
  const [open, setOpen] = useState(false);
  // Read through a ref to keep the side out of the effect's dependencies. Otherwise, changing from
  // sell to buy within a market order would open the notice again.
  const latestSide = useLatest(side);

  useEffect(() => {
    // If both forms are displayed, they switch together: only the buy form shows the notice.
    const isSecond =
      latestSide.current === 'SELL' &&
      PrefsSelectors.submitOrderPositionSelector(getState()) === 'same';
    if (type === 'MARKET' && !isSecond) setOpen(true);
  }, [type, latestSide]);

  return <MarketOrderNoticeConfirmModal open={open} onClose={() => setOpen(false)} />;
};
