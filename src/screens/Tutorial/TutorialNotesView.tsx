/*
 * Shows a product's notes as slides, each with a title, a rich text and, where they exist, a
 * picture and a list of values. The translations decide what there is: the numeric keys below a
 * product's notes become slides, and those below a note's items become rows. Slides are laid out
 * in reverse and the carousel starts at the last position, so the first note is still the one that
 * is seen first.
 */
import { useSharedValue } from 'react-native-reanimated';
import { Carousel, CarouselPagination, KeyValue } from '#/components';
import { IMAGE_SRC } from '#/constants/images';
import { numericKeys, useText } from '#/data/ui/useText';
import { useSafeArea } from '#/data/ui/window';
import { SvCard, SvDivider, SvIcon, SvImage, SvText, SvView } from '#/kit';
import { RichText } from '#/locales/RichText';
import { useWindowSize } from '#/platform/windowSize';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * By product, then by the note's number. Either level may be missing, in which case the note is
 * shown without a picture.
 */
const PICTURES: Partial<Record<string, Record<number, string>>> = IMAGE_SRC.TUTORIAL_NOTE;
const PICTURE = 220;
/**
 * Height of the area around the picture before any shrinking. The picture is at most 220 high, so
 * 100 of the 320 stays free.
 */
const PICTURE_AREA = 320;
/**
 * Kept outside the components so that each render passes the same array. React wants a key on the
 * element because it sits in an array.
 */
const BOLD = [<SvText key="bold" variant="body2-bold" />];

type NoteProps = { product: string; number: string };

/** Labels and values that belong to a note. */
const NoteItems = ({ noteKey }: { noteKey: string }) => {
  const text = useText({ namespace: 'tutorial' });
  const key: string = `${noteKey}.items`;
  // With returnObjects the translation gives the subtree below the key instead of a string, and
  // its numeric keys are the rows. A note without items ends at the check below and leaves no
  // empty card.
  const numbers = numericKeys(text(key, { ns: 'tutorial', returnObjects: true }));
  if (numbers.length === 0) return null;
  return (
    <SvCard variant="outlined" disablePadding style={GlobalStyles.px3}>
      {numbers.map((number, index) => (
        <SvView key={number}>
          {index > 0 ? <SvDivider /> : null}
          <KeyValue
            label={text(`${key}.${number}.t` as string)}
            value={text(`${key}.${number}.d` as string)}
            style={GlobalStyles.py1}
          />
        </SvView>
      ))}
    </SvCard>
  );
};

const Note = ({ product, number }: NoteProps) => {
  const text = useText({ namespace: 'tutorial' });
  const key: string = `${product}.notes.${number}`;
  // The number is a key of the translations, thus a string, while the pictures are typed by
  // number: '2' becomes 2.
  const picture = PICTURES[product]?.[Number(number)];
  return (
    <SvView style={[GlobalStyles.flex1, GlobalStyles.justifyContentCenter, GlobalStyles.px4]}>
      <SvCard variant="outlined" style={[GlobalStyles.gp3, GlobalStyles.flexShrink]}>
        {picture ? (
          // On short screens the picture shrinks to make room for the text.
          <SvView
            style={[
              GlobalStyles.flexRowCenter,
              GlobalStyles.flexShrink,
              { height: PICTURE_AREA, minHeight: 0 },
            ]}
          >
            <SvImage
              source={picture}
              width={PICTURE}
              height="100%"
              style={{ maxHeight: PICTURE }}
            />
          </SvView>
        ) : null}
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
          <SvIcon name="circle_Fill" size={8} iconColor="main2" />
          <SvText variant="body1-semiBold" color="textTitle" style={GlobalStyles.flexShrink}>
            {text(`${key}.t`)}
          </SvText>
        </SvView>
        <SvText>
          <RichText ns="tutorial" i18nKey={`${key}.d`} components={BOLD} />
        </SvText>
        <NoteItems noteKey={key} />
      </SvCard>
    </SvView>
  );
};

/** A carousel of notes about the product. */
export const TutorialNotesView = ({ product }: { product: string }) => {
  const text = useText({ namespace: 'tutorial' });
  const { width } = useWindowSize();
  const { safeHeight } = useSafeArea();
  const key: string = `${product}.notes`;
  // Puts the first note last: the keys 1, 2, 3 become 3, 2, 1. With three notes, first is 2, the
  // position of note 1, and the later notes follow at positions 1 and 0.
  const numbers = numericKeys(text(key, { ns: 'tutorial', returnObjects: true })).reverse();
  const first = numbers.length - 1;
  // Shared by the carousel and the pagination. It starts at the same position as defaultIndex so
  // that both agree before the first swipe.
  const progress = useSharedValue(first);
  return (
    // Offsets the page's padding: the slides are as wide as the window and have their own margins.
    <SvView style={{ marginHorizontal: -16, gap: 16 }}>
      <Carousel
        data={numbers}
        renderItem={(number) => <Note product={product} number={number} />}
        width={width}
        height={safeHeight * 0.75}
        loop={false}
        scrollAnimationDuration={250}
        defaultIndex={first}
        progress={progress}
      />
      <CarouselPagination list={numbers} progress={progress} />
    </SvView>
  );
};
