/*
 * Shows a short code with a copy button beside it, and a shimmer in place of the text while
 * loading. The button is absent while loading and for an empty code, so there is always something
 * to copy.
 */
import type { ComponentProps } from 'react';
import { CopyIconButton } from '#/components/CopyIconButton/CopyIconButton';
import { useText } from '#/data/ui/useText';
import { SvShimmer, SvText, SvTooltip, SvView } from '#/kit';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';

type CopyCodeProps = {
  item: string;
  isLoading?: boolean;
  shimmerProps?: ComponentProps<typeof SvShimmer>;
  itemProps?: Partial<SvTextProps>;
};

/**
 * The code is cut to one line of at most 120 points, but the button gets the whole `item`. `style`
 * is merged separately, because it follows the spread and would otherwise replace the caller's
 * style.
 */
export const CopyCode = ({ item, isLoading, shimmerProps, itemProps }: CopyCodeProps) => {
  const text = useText();
  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.flexRowEnd, GlobalStyles.gp2]}>
      {item !== '' && !isLoading && (
        <SvTooltip holdsButton title={text('copy')}>
          <CopyIconButton text={item} />
        </SvTooltip>
      )}
      {isLoading ? (
        <SvShimmer width={120} height={24} {...shimmerProps} />
      ) : (
        <SvText
          ltr
          forceEn
          variant="subtitle2-regular"
          numberOfLines={1}
          {...itemProps}
          style={[{ maxWidth: 120 }, itemProps?.style]}
        >
          {item}
        </SvText>
      )}
    </SvView>
  );
};
