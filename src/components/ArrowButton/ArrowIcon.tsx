import { useLang } from '#/data/ui/useText';
import { SvIcon } from '#/kit';
import type { SvIconProps } from '#/kit/SvIcon';

/** The chevron that points forward in the reading direction, or backward with `reverse`. */
export const useArrowName = (reverse = false) => {
  const { isEn } = useLang();
  return isEn === reverse ? 'chevron_left' : 'chevron_right';
};

type ArrowIconProps = Omit<SvIconProps, 'name'> & { reverse?: boolean };

export const ArrowIcon = ({ reverse, ...iconProps }: ArrowIconProps) => (
  <SvIcon {...iconProps} name={useArrowName(reverse)} />
);
