/*
 * Lists a product's videos with poster, title and description, and reports the one that is
 * pressed. The numbers come from the parent. Each is used twice, to find the texts in the
 * translations and the poster in PRODUCT_VIDEOS, so both must number the videos alike.
 */
import { ArrowIcon } from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvCard, SvImage, SvPressable, SvScrollView, SvText, SvView } from '#/kit';
import { EmptyList } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { PRODUCT_VIDEOS } from './productVideos';

type TutorialVideosListProps = {
  videosList: number[];
  product: string;
  /**
   * Gets the video's own number, not its position in the list.
   */
  onSelect: (number: number) => void;
};

const PICTURE = 64;

export const TutorialVideosList = ({ videosList, product, onSelect }: TutorialVideosListProps) => {
  const text = useText({ namespace: 'tutorial' });
  // A product without videos gets the empty state instead of a blank scroll view.
  if (videosList.length === 0) return <EmptyList />;
  return (
    <SvScrollView style={GlobalStyles.flex1} showsVerticalScrollIndicator={false}>
      <SvView style={GlobalStyles.gp3}>
        {videosList.map((number) => {
          // For video 2 of martingale this would be 'martingale.videos.2', with the title in t and
          // the description in d. A video without a poster, such as the second one of
          // cross-margin, shows the logo instead.
          const key: string = `${product}.videos.${number}`;
          return (
            <SvPressable key={number} onPress={() => onSelect(number)}>
              <SvCard variant="outlined" style={[GlobalStyles.flexRowBetween, GlobalStyles.gp3]}>
                <SvImage
                  source={PRODUCT_VIDEOS[product]?.[number]?.poster ?? IMAGE_SRC.LOGO.MAIN}
                  size={PICTURE}
                  style={{ borderRadius: 8 }}
                />
                <SvView style={[GlobalStyles.flex, GlobalStyles.gp1]}>
                  <SvText variant="body2-bold" color="textTitle">
                    {text(`${key}.t`)}
                  </SvText>
                  <SvText variant="caption-regular" color="textSecondary">
                    {text(`${key}.d`)}
                  </SvText>
                </SvView>
                <ArrowIcon size={16} />
              </SvCard>
            </SvPressable>
          );
        })}
      </SvView>
    </SvScrollView>
  );
};
