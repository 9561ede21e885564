import { SvButton2 } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import { useArrowName } from './ArrowIcon';

/** A text button with a forward chevron. */
export const ArrowButton = (props: SvButton2Props) => (
  <SvButton2
    size="sm"
    variant="text"
    color="secondary"
    edge="end"
    noMinWidth
    endIcon={useArrowName()}
    {...props}
  />
);
