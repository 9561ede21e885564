import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { useLatest } from '#/data/ui/timing';
import { useOpening } from '#/data/ui/useOpenClose';
import { handedDown } from '#/utils/handedDown';
import { useStandsStill } from '#/utils/secondTap';
import { SheetPanel, type SheetPanelProps } from './SheetPanel';

/** What may be dragged; both unless said otherwise. */
export type SheetHostOptions = {
  enableHandlePanningGesture?: boolean;
  enableContentPanningGesture?: boolean;
};

export type SheetHostProps = SheetHostOptions &
  Omit<SheetPanelProps, 'closing' | 'onBack' | 'onPressBeside' | 'onDraggedOut' | 'onGone'> & {
    open: boolean;
    dismissible: boolean;
    backdropCloses: boolean;
    /** The user has closed the sheet. */
    onUserDismiss?: () => void;
  };

/** In milliseconds; an iPhone's sheet is out of sight by then, though its slide goes on. */
const LONGEST_SLIDE = 450;

/** One opening of a sheet: it comes once, is told once to leave, and never comes back. */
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
    // What the loading overlay covers waits for its answer.
    if (mayClose.current && !handedDown.isLoading()) dismiss();
  }, [mayClose, dismiss]);
  const onGone = useCallback(() => {
    setDismissed(true);
    setGone(true);
  }, []);

  // Not before the sheet is on its way out: its owner may want another one at the same moment.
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
        // Whoever pressed twice to open the sheet does not want it closed.
        if (backdropCloses && standsStill) dismiss();
      }}
      onDraggedOut={dismiss}
      onGone={onGone}
    />
  );
};

export const SheetHost = (props: SheetHostProps) => {
  const opening = useOpening(props.open);
  return opening ? <Opening key={opening} {...props} /> : null;
};
