import { useArrowName } from '#/components/ArrowButton/ArrowIcon';
import { SvIcon } from '#/kit';
import type { SvIconProps } from '#/kit/SvIcon';

/** A row that leads to its details ends with it. */
export const NextIcon = (props: Omit<SvIconProps, 'name'>) => (
  <SvIcon size={18} active {...props} name={useArrowName()} />
);
