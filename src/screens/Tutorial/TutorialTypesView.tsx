/*
 * Shows the product's introduction as a list of questions above two cards, one for the text
 * tutorial and one for the videos. Choosing the videos replaces the whole content of the tab by
 * means of local state, not navigation, and going back resets that state. The questions come from
 * the translations, and whether the video card is enabled depends on the product having video
 * numbers.
 */
import { useState } from 'react';
import { numericKeys, useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvCollapse, SvPressable, SvScrollView, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { GlobalStyles } from '#/theme/globalStyles';
import { TutorialCard } from './TutorialCard';
import { TutorialVideo } from './videos/TutorialVideo';
import { useVideoNumbers } from './videos/useVideoNumbers';

/** Products without a text tutorial. */
const DISABLED_TEXT_TUTORIALS = [
  'rebalance',
  'spot-trade',
  'crypto-deposit-withdraw',
  'rial-deposit-withdraw',
];

/**
 * One array for all renders, handed to each rich text as its components.
 */
const BOLD = [<SvText key="bold" variant="body2-bold" />];

type IntroItemProps = { product: string; number: string; isOpen: boolean; onPress: () => void };

/**
 * Holds no state: the parent decides which item is open. The key's number is also shown, so the
 * key '2' gives a heading that starts with '2.'.
 */
const IntroItem = ({ product, number, isOpen, onPress }: IntroItemProps) => {
  const text = useText({ namespace: 'tutorial' });
  const key: string = `${product}.intro.${number}`;
  return (
    <SvView>
      <SvPressable aria-expanded={isOpen} onPress={onPress} style={GlobalStyles.py2}>
        <SvText variant="body1-bold" color="textTitle">
          {`${number}. ${text(`${key}.t`)}`}
        </SvText>
      </SvPressable>
      <SvCollapse open={isOpen} style={GlobalStyles.pb2}>
        <SvText>
          <RichText ns="tutorial" i18nKey={`${key}.d`} components={BOLD} />
        </SvText>
      </SvCollapse>
    </SvView>
  );
};

/** Questions and answers about the product, with links to the text tutorial and the videos. */
export const TutorialTypesView = ({ product }: { product: string }) => {
  const text = useText({ namespace: 'tutorial' });
  const { safeBottom } = useSafeArea();
  const intro: string = `${product}.intro`;
  // The numeric keys of the introduction's subtree, one for each question. They stay strings, as
  // do the values of the open state.
  const numbers = numericKeys(text(intro, { ns: 'tutorial', returnObjects: true }));
  const videoNumbers = useVideoNumbers(product);
  // At most one question is open. The first one is open at the start, or none if there are no
  // questions. Pressing the open question closes it, and pressing another moves the opening there.
  const [open, setOpen] = useState<string | undefined>(numbers[0]);
  const [showsVideos, setShowsVideos] = useState(false);

  // Stands after all the hooks, because React needs the same hooks in each render. This component
  // stays mounted meanwhile, so the open question is still open when the user comes back from the
  // videos.
  if (showsVideos) return <TutorialVideo product={product} onBack={() => setShowsVideos(false)} />;

  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.gp4, { paddingBottom: safeBottom }]}>
      <SvScrollView style={GlobalStyles.flex1} showsVerticalScrollIndicator>
        {numbers.map((number) => (
          <IntroItem
            key={number}
            product={product}
            number={number}
            isOpen={number === open}
            onPress={() => setOpen(number === open ? undefined : number)}
          />
        ))}
      </SvScrollView>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4]}>
        <TutorialCard
          type="text"
          product={product}
          disabled={DISABLED_TEXT_TUTORIALS.includes(product)}
        />
        <TutorialCard
          type="video"
          product={product}
          disabled={videoNumbers.length === 0}
          onSelectVideo={() => setShowsVideos(true)}
        />
      </SvView>
    </SvView>
  );
};
