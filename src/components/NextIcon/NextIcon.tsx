import { useArrowName } from '#/components/ArrowButton/ArrowIcon';
import { SvIcon } from '#/kit';
import type { SvIconProps } from '#/kit/SvIcon';

/** The chevron at the end of a row that opens details. */
export const NextIcon = (props: Omit<SvIconProps, 'name'>) => (
  <SvIcon size={18} active {...props} name={useArrowName()} />
);
