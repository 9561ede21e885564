/*
 * Renders samples of the text, view, icon and loading components, grouped by the props they show.
 * Nothing here holds state or reacts to a press, so the output depends on the constants below and
 * the theme. The texts deliberately differ in script, direction and length, since alignment and
 * overflow props show little on short text of one script.
 */
import { SvActivityIndicator, SvIcon, SvItemSeparator, SvText, SvView } from '#/kit';
import { FontSizeStyles } from '#/theme/textVariants';
import { Sample } from '../Sample';

/**
 * Right-to-left text, grouped digits and left-to-right text share one string, so each size shows
 * how they sit together on a line.
 */
const SENTENCE = 'دارایی شما 1,250,000 تومان · Your balance';
/**
 * The list comes from the theme, so a size added there gets a row here. Object.keys is typed as
 * string[], and the cast restores the key type that the variant template below needs: a key 'h1'
 * gives 'h1-medium'.
 */
const SIZES = Object.keys(FontSizeStyles) as (keyof typeof FontSizeStyles)[];

/**
 * The fixed width of 160 leaves little room for the long h1 number, which is what fitView is tried
 * on. '#8884' is a half-strength grey with an alpha digit; it makes the 40-high line and the
 * 8-unit separator visible.
 */
export const Texts = () => (
  <>
    <Sample name="SvText variants">
      {SIZES.map((size) => (
        <SvText key={size} variant={`${size}-medium`}>
          {size} {SENTENCE}
        </SvText>
      ))}
    </Sample>
    <Sample name="SvText textAlign">
      <SvText>شروع · start</SvText>
      <SvText textAlign="center">center</SvText>
      <SvText textAlign="right">پایان · end</SvText>
      <SvText ltr>-1,250.50 USDT</SvText>
      <SvText>USDT یک ارز پایدار است.</SvText>
    </Sample>
    <Sample name="SvText fitView, noOverflow, numberOfLines, underline">
      <SvView style={{ width: 160 }}>
        <SvText fitView variant="h1-bold">
          1,234,567,890.12345678
        </SvText>
      </SvView>
      <SvView row>
        <SvText noOverflow>TXkq4u8zQ1vPz7nRr9d3vYb2mWc6sLh5eT0aJfGx1KpQ</SvText>
      </SvView>
      <SvText numberOfLines={1}>{`${SENTENCE} ${SENTENCE}`}</SvText>
      <SvText underlineWidth={1} uppercase forceEn>
        underlined btc 123
      </SvText>
      <SvText lineHeight={40} style={{ backgroundColor: '#8884' }}>
        lineHeight 40
      </SvText>
    </Sample>
    <Sample name="SvView ltr, bordered, bottomBorder, surface">
      <SvView ltr style={{ gap: 4 }}>
        <SvText>1</SvText>
        <SvText>2</SvText>
        <SvText>3</SvText>
      </SvView>
      <SvView bordered>
        <SvText>bordered</SvText>
      </SvView>
      <SvView bottomBorder bgColor="surface">
        <SvText>bottomBorder</SvText>
      </SvView>
      <SvItemSeparator size={8} style={{ backgroundColor: '#8884' }} />
    </Sample>
    <Sample name="SvIcon colours, SvActivityIndicator" row>
      {(['primary', 'secondary', 'main', 'main2', 'disabled', 'title'] as const).map((color) => (
        <SvIcon key={color} name="account_balance_wallet" iconColor={color} />
      ))}
      <SvIcon name="star_Fill" color="tomato" size={32} />
      <SvActivityIndicator />
      <SvActivityIndicator size="small" />
    </Sample>
  </>
);
