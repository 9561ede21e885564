/*
 * Draws a row of column titles with a divider below. The titles share one flex style, so a row of
 * cells with the same style lines up with them.
 */
import { SvDivider, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Callers name an edge and get a value of `textAlign`, such as "right" for "end". The keys are
 * also the values that `Caption` accepts.
 */
const ALIGNMENTS = { start: 'left', center: 'center', end: 'right' } as const;

type Caption = { title: string; align: keyof typeof ALIGNMENTS };

/** The titles of the columns below, which have equal widths. */
export const Captions = ({ captions }: { captions: Caption[] }) => (
  <>
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.alignItemsCenter, { height: 34 }]}>
      {captions.map(({ title, align }, column) => (
        <SvText
          key={column}
          variant="caption-regular"
          color="textSecondary"
          fitView
          textAlign={ALIGNMENTS[align]}
          style={GlobalStyles.flex}
        >
          {title}
        </SvText>
      ))}
    </SvView>
    <SvDivider style={GlobalStyles.mb1} />
  </>
);
