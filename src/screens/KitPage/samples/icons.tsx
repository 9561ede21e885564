/*
 * Draws the outline and filled glyph sets as captioned tiles. The names come from the keys of the
 * glyph maps, so a glyph added there appears here without an edit.
 */
import { FILLED_GLYPHS, OUTLINE_GLYPHS } from '#/assets/icons/glyphs';
import { SvIcon, SvText, SvView } from '#/kit';
import { Sample } from '../Sample';

/**
 * Returns a bare array, so the tiles become direct children of the Sample row. Object keys are
 * unique, which makes them valid React keys.
 */
const Glyphs = ({ names }: { names: string[] }) =>
  names.map((name) => (
    <SvView key={name} style={{ width: 76, alignItems: 'center', gap: 4 }}>
      <SvIcon name={name} />
      <SvText ltr variant="overline-regular" textAlign="center" numberOfLines={2}>
        {name}
      </SvText>
    </SvView>
  ));

export const Icons = () => (
  <>
    <Sample name="outline" row>
      <Glyphs names={Object.keys(OUTLINE_GLYPHS)} />
    </Sample>
    <Sample name="filled" row>
      <Glyphs names={Object.keys(FILLED_GLYPHS)} />
    </Sample>
  </>
);
