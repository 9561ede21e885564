/*
 * Switches between the list and the player of one product's videos, with breadcrumbs to go back.
 * The chosen number is the only state, and it decides both the content and the length of the
 * breadcrumbs.
 */
import { useState } from 'react';
import { Breadcrumbs } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';
import { TutorialVideosList } from './TutorialVideosList';
import { TutorialVideosSlider } from './TutorialVideosSlider';
import { useVideoNumbers } from './useVideoNumbers';

type TutorialVideoProps = { product: string; onBack: () => void };

/** The list of a product's videos or, once one is selected, its player. */
export const TutorialVideo = ({ product, onBack }: TutorialVideoProps) => {
  const text = useText({ namespace: 'tutorial' });
  const videosList = useVideoNumbers(product);
  // Tested for truthiness below, so video numbers must start at 1: a 0 would count as no choice.
  const [chosen, setChosen] = useState<number>();
  // The 'list' crumb leaves the videos through onBack. Any other crumb clears the choice, which
  // brings back the list of videos.
  const way = [
    { value: 'list', label: text('t') },
    { value: 'video', label: text('video.t') },
    ...(chosen ? [{ value: 'player', label: text('player') }] : []),
  ];
  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.gp4]}>
      <Breadcrumbs
        items={way}
        onSelect={({ value }) => (value === 'list' ? onBack() : setChosen(undefined))}
      />
      {chosen ? (
        <TutorialVideosSlider videoIndex={chosen} videosList={videosList} product={product} />
      ) : (
        <TutorialVideosList videosList={videosList} product={product} onSelect={setChosen} />
      )}
    </SvView>
  );
};
