/*
 * Shows a sheet in the browser by rendering it through a portal into a layer that `SheetProvider`
 * places over the app. While open, the sheet is registered with `sheetStack`, which handles
 * Escape, focus and what can be reached. When `closing` turns true, it leaves that stack first,
 * then slides out, and `onGone` tells the owner to remove it.
 */
import { type PropsWithChildren, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { Pressable, View } from 'react-native';
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';
import { GlobalStyles, SHEET_SHADOW } from '#/theme/globalStyles';
import { noFocusRing } from '../textFlow';
import type { SheetPanelProps } from './SheetPanel';
import { closeSheet, openSheet, useLayerAboveKeyboard } from './sheetStack';
import { useDragToClose } from './useDragToClose';

/**
 * `sheetStack` looks up the same id and makes the element before the layer inert, so the app has
 * to stay the layer's previous sibling.
 */
const LAYER_ID = 'sheets';
/**
 * `forwards` holds the last frame, so a sheet that has slid out stays out of view until it is
 * removed.
 */
const SLIDE = { duration: 250, easing: 'cubic-bezier(0.2, 0, 0, 1)', fill: 'forwards' } as const;
const FILL = { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0 } as const;

/** Renders the app and, above it, the layer for its sheets. */
export const SheetProvider = ({ children }: PropsWithChildren) => {
  const layer = useRef<View>(null);
  useLayerAboveKeyboard(layer as unknown as RefObject<HTMLElement | null>);
  return (
    <View style={GlobalStyles.flex1}>
      <View style={GlobalStyles.flex1}>{children}</View>
      <View ref={layer} id={LAYER_ID} style={FILL} pointerEvents="box-none" />
    </View>
  );
};

const element = (ref: RefObject<View | null>) => ref.current as unknown as HTMLElement | null;

const reducedMotion = () => window.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

/** Runs on the browser's compositor, so a busy script doesn't make the animation stutter. */
const animate = (element: HTMLElement | null, frames: Keyframe[]): Promise<unknown> => {
  // Without an animation the last frame is written as inline style and the promise resolves at
  // once, so a closing sheet still gets to `onGone`.
  if (!element?.animate || reducedMotion()) {
    Object.assign(element?.style ?? {}, frames[frames.length - 1]);
    return Promise.resolve();
  }
  // `finished` rejects when an animation is cancelled; catching that lets the steps that wait for
  // the slide run anyway.
  return element.animate(frames, SLIDE).finished.catch(() => undefined);
};

/** React events in a sheet bubble to the parents of its owner: a press would press them too. */
const KEEP_PRESSES = {
  onClick: (event: { stopPropagation(): void }) => event.stopPropagation(),
  onKeyDown: (event: { key: string; stopPropagation(): void }) => {
    if (event.key !== 'Escape') event.stopPropagation();
  },
};

const Sheet = ({
  snapPoints,
  label,
  background,
  draggable,
  enableHandlePanningGesture = true,
  enableContentPanningGesture = true,
  contentStyle,
  children,
  closing,
  onBack,
  onPressBeside,
  onDraggedOut,
  onGone,
}: SheetPanelProps) => {
  // `sheetStack` takes the first child of this element for the backdrop and finds the panel by its
  // dialog role, so keep both when changing the markup.
  const frame = useRef<View>(null);
  const backdrop = useRef<View>(null);
  const panel = useRef<View>(null);

  useLayoutEffect(() => {
    const root = element(frame);
    if (!root || closing) return;
    // A new `onBack` would take the sheet off the stack and put it back on top, moving the focus,
    // so callers should keep the function stable. The cleanup also runs as `closing` turns true,
    // which gives the focus back while the sheet still slides.
    openSheet(root, onBack);
    return () => closeSheet(root);
  }, [closing, onBack]);

  useLayoutEffect(() => {
    const sheet = element(panel);
    if (closing) {
      // The slide out begins at the inline transform if there is one: from `translateY(120px)` it
      // goes on down to 100% instead of jumping up to 0 first.
      const shown = sheet?.style.transform || 'translateY(0)';
      animate(element(backdrop), [{ opacity: 0.5 }, { opacity: 0 }]);
      animate(sheet, [{ transform: shown }, { transform: 'translateY(100%)' }]).then(onGone);
    } else {
      animate(element(backdrop), [{ opacity: 0 }, { opacity: 0.5 }]);
      animate(sheet, [{ transform: 'translateY(100%)' }, { transform: 'translateY(0)' }]);
    }
  }, [closing, onGone]);

  useDragToClose(panel as unknown as RefObject<HTMLElement | null>, {
    enabled: draggable && !closing,
    byHeader: enableHandlePanningGesture,
    byContent: enableContentPanningGesture,
    onClose: onDraggedOut,
  });

  // Just the first snap point counts here: `['60%', 400]` gives a height of 60%. Without one, the
  // panel grows with its content up to the layer's height, and then the content scrolls.
  const height = snapPoints?.[0];
  return (
    <View ref={frame} style={FILL} {...KEEP_PRESSES}>
      <Pressable
        ref={backdrop}
        aria-hidden
        tabIndex={-1}
        style={[FILL, { backgroundColor: '#000000', opacity: 0.5, cursor: 'auto' }]}
        onPress={onPressBeside}
      />
      <View
        ref={panel}
        role="dialog"
        aria-modal
        aria-label={label}
        tabIndex={-1}
        style={[
          {
            position: 'absolute',
            bottom: 0,
            start: 0,
            end: 0,
            maxHeight: '100%',
            backgroundColor: background,
            borderTopStartRadius: 8,
            borderTopEndRadius: 8,
          },
          SHEET_SHADOW,
          noFocusRing,
          height === undefined ? null : { height: height as number },
        ]}
      >
        <VirtualizedListContextResetter>
          <View
            style={[
              height === undefined ? { flexShrink: 1, overflow: 'scroll' } : GlobalStyles.flex1,
              contentStyle,
            ]}
          >
            {children}
          </View>
        </VirtualizedListContextResetter>
      </View>
    </View>
  );
};

export const SheetPanel = (props: SheetPanelProps) => {
  // The layer doesn't exist yet while the app renders for the first time.
  const [layer, setLayer] = useState<HTMLElement | null>(null);
  useLayoutEffect(() => setLayer(document.getElementById(LAYER_ID)), []);
  // A portal stays in its owner's React tree, so the sheet reads the owner's contexts directly.
  return layer && createPortal(<Sheet {...props} />, layer);
};
