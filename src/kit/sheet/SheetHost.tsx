import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { useLatest } from '#/data/ui/timing';
import { useOpenCount } from '#/data/ui/useOpenClose';
import { injected } from '#/utils/injected';
import { useStandsStill } from '#/utils/secondTap';
import { SheetPanel, type SheetPanelProps } from './SheetPanel';

/** Which parts of the sheet can be dragged; both by default. */
export type SheetHostOptions = {
  enableHandlePanningGesture?: boolean;
  enableContentPanningGesture?: boolean;
};

export type SheetHostProps = SheetHostOptions &
  Omit<SheetPanelProps, 'closing' | 'onBack' | 'onPressBeside' | 'onDraggedOut' | 'onGone'> & {
    open: boolean;
    dismissible: boolean;
    backdropCloses: boolean;
    /** Called when the user closes the sheet. */
    onUserDismiss?: () => void;
  };

/**
 * Milliseconds after which a closing sheet is removed. On iPhones the sheet is off the screen by
 * then, but its animation still runs.
 */
const LONGEST_SLIDE = 450;

/** One opening of a sheet: it slides in once, closes once and never opens again. */
const Opening = ({
  open,
  dismissible,
  backdropCloses,
  onUserDismiss,
  ...panelProps
}: SheetHostProps) => {
  const [dismissed, setDismissed] = useState(false);
  const [gone, setGone] = useState(false);
  const closing = !open || dismissed;
  const standsStill = useStandsStill(true, closing);
  const mayClose = useLatest(dismissible);
  const isTold = useRef(false);

  const dismiss = useCallback(() => setDismissed(true), []);
  const onBack = useCallback(() => {
    // While the loading overlay covers the sheet, a request is pending and Back must not close it.
    if (mayClose.current && !injected.isLoading()) dismiss();
  }, [mayClose, dismiss]);
  const onGone = useCallback(() => {
    setDismissed(true);
    setGone(true);
  }, []);

  // Called when the sheet is already closing, because the owner may open another one in response.
  useLayoutEffect(() => {
    if (!dismissed || isTold.current) return;
    isTold.current = true;
    if (open) onUserDismiss?.();
  });

  useLayoutEffect(() => {
    if (!closing) return;
    const timer = setTimeout(onGone, LONGEST_SLIDE);
    return () => clearTimeout(timer);
  }, [closing, onGone]);

  if (gone) return null;
  return (
    <SheetPanel
      {...panelProps}
      closing={closing}
      onBack={onBack}
      onPressBeside={() => {
        // The second tap of the double tap that opened the sheet must not close it.
        if (backdropCloses && standsStill) dismiss();
      }}
      onDraggedOut={dismiss}
      onGone={onGone}
    />
  );
};

export const SheetHost = (props: SheetHostProps) => {
  const opening = useOpenCount(props.open);
  return opening ? <Opening key={opening} {...props} /> : null;
};
