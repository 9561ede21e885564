/*
 * Lays out the button components in their variants, colours, sizes and states, for comparison by
 * eye. The regular combinations are generated from lists, and the special props are written out
 * one by one. No button has a press handler, so pressing them changes nothing on the page.
 */
import { SvActionButton, SvButton2, SvIconButton } from '#/kit';
import { Sample } from '../Sample';

/**
 * The const assertion keeps the literal types, which the color prop can check; a plain string[]
 * would lose them.
 */
const COLORS = ['primary', 'secondary', 'error', 'success', 'tertiary'] as const;
const SIZES = ['xsm', 'sm', 'md', 'lg', 'xl', 'xxl'] as const;

/**
 * Each variant gets a row of seven buttons: the five colours, then disabled and loading in the
 * default colour. The four variants make 28 buttons, and a new colour adds one to each row.
 */
export const Buttons = () => (
  <>
    {(['contained', 'outlined', 'text', 'link'] as const).map((variant) => (
      <Sample key={variant} name={`SvButton2 ${variant}`} row>
        {COLORS.map((color) => (
          <SvButton2 key={color} variant={variant} color={color}>
            {color}
          </SvButton2>
        ))}
        <SvButton2 variant={variant} disabled>
          disabled
        </SvButton2>
        <SvButton2 variant={variant} loading>
          loading
        </SvButton2>
      </Sample>
    ))}
    <Sample name="SvButton2 sizes" row>
      {SIZES.map((size) => (
        <SvButton2 key={size} size={size} withPaddingX>
          {size}
        </SvButton2>
      ))}
    </Sample>
    <Sample name="SvButton2 buy, sell, icons, fullWidth">
      <SvButton2 isBuy fullWidth>
        خرید BTC
      </SvButton2>
      <SvButton2 isSell fullWidth>
        فروش BTC
      </SvButton2>
      <SvButton2 variant="outlined" icon="add_circle">
        icon
      </SvButton2>
      <SvButton2 variant="outlined" endIcon="chevron_left">
        endIcon
      </SvButton2>
      <SvButton2 color="error" bgColor="error">
        bgColor
      </SvButton2>
    </Sample>
    <Sample name="SvIconButton" row>
      <SvIconButton icon="close" />
      <SvIconButton icon="close" size={20} variant="contained" />
      <SvIconButton icon="close" size={20} variant="outlined" />
      <SvIconButton icon="close" size={20} primary />
      <SvIconButton icon="close" size={20} disabled />
      <SvIconButton icon="navigate_next" size={24} withDirectionCheck />
    </Sample>
    <Sample name="SvActionButton" row>
      <SvActionButton icon="upload" title="واریز" />
      <SvActionButton icon="download" title="برداشت" size={56} />
    </Sample>
  </>
);
