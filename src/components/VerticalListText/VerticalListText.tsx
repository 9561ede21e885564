/*
 * Draws a vertical list in which a marker icon stands beside each text, with a dashed line running
 * from one marker to the next. The list component maps the items to rows and tells each row
 * whether it is the last, since a row cannot see its neighbours. Both levels pass the same text
 * props down, so one object styles all rows.
 */
import { useAppTheme } from '#/data/ui/useAppTheme';
import { SvIcon, SvText, SvView } from '#/kit';
import { DashLine } from '#/kit/DashLine';
import type { SvTextProps } from '#/kit/SvText';
import { GlobalStyles } from '#/theme/globalStyles';
import type { ColorToken } from '#/theme/tokens';

/**
 * The text is also the React key of its row, so texts must differ within one list. The colour is a
 * theme token, not a colour value, and it affects only the icon.
 */
export type VerticalListItem = { text: string; color?: ColorToken; icon?: string };

type ItemProps = VerticalListItem & { isLast: boolean; textProps?: Partial<SvTextProps> };

/**
 * The icon column stretches to the height of the row, and the line takes what the icon leaves
 * free. A text that wraps over several lines therefore lengthens the line, and the gap to the next
 * marker stays closed.
 */
export const VerticalListTextItem = ({
  text,
  color,
  icon = 'circle',
  isLast,
  textProps,
}: ItemProps) => {
  // Turns the token into a colour of the current theme. Without a token the icon gets undefined
  // here and only its iconColor applies.
  const { colors } = useAppTheme();
  return (
    <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4, { minHeight: 40 }]}>
      <SvView style={GlobalStyles.alignItemsCenter}>
        <SvIcon name={icon} iconColor="main" color={color && colors[color]} />
        {!isLast && (
          <DashLine
            axis="vertical"
            dashLength={5}
            dashColor={colors.border}
            style={{ flex: 1, overflow: 'hidden' }}
          />
        )}
      </SvView>
      <SvText
        variant="body2-regular"
        color="textSecondary"
        {...textProps}
        style={[GlobalStyles.flexShrink, { marginTop: 4 }, textProps?.style]}
      >
        {text}
      </SvText>
    </SvView>
  );
};

type VerticalListTextProps = { items: VerticalListItem[]; textProps?: Partial<SvTextProps> };

/** A vertical list of steps whose markers are joined by a line. */
export const VerticalListText = ({ items, textProps }: VerticalListTextProps) => (
  <SvView>
    {items.map((item, index) => (
      <VerticalListTextItem
        key={item.text}
        {...item}
        isLast={index === items.length - 1}
        textProps={textProps}
      />
    ))}
  </SvView>
);
