/*
 * Wraps the web view in a full-screen card and lays a spinner over it until the first load ends.
 * The remaining props go to the web view unchanged; only the load handler is intercepted, and the
 * caller's own handler still runs.
 */
import { type ComponentProps, useState } from 'react';
import { SvActivityIndicator, SvCard, SvView, SvWebview } from '#/kit';

const OVER = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  start: 0,
  end: 0,
  justifyContent: 'center',
} as const;

/** A web page that fills the screen, with a spinner until it is loaded. */
export const WebCard = ({ onLoadEnd, ...page }: ComponentProps<typeof SvWebview>) => {
  // Never set back to true, so later loads in the same card show no spinner.
  const [isLoading, setIsLoading] = useState(true);
  return (
    <SvCard fullscreen topRounded disablePadding>
      <SvWebview
        {...page}
        onLoadEnd={() => {
          setIsLoading(false);
          // Runs after each load, not just the first, so a caller that wants to act once must
          // remember it.
          onLoadEnd?.();
        }}
      />
      {isLoading ? (
        <SvView pointerEvents="none" style={OVER}>
          <SvActivityIndicator />
        </SvView>
      ) : null}
    </SvCard>
  );
};
