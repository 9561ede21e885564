/*
 * Pairs a text input with a list of suggestions that is filtered by the text. Focus or typing
 * opens the list; choosing closes it at once, and a blur closes it after a delay. The input and
 * the options share the one timer in `closing`, so focus can move from the input into the list
 * without closing it. The text comes from the owner if `textInputProps.value` is given, and from
 * the component's own state otherwise.
 */
import { type ComponentType, type ReactNode, useMemo, useRef, useState } from 'react';
import { type Role, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { GlobalStyles } from '#/theme/globalStyles';
import { SvItemSeparator } from './SvItemSeparator';
import { SvPressable } from './SvPressable';
import { SvText } from './SvText';
import { SvTextInput, type SvTextInputProps } from './SvTextInput';

export type AutoCompleteItem = { id: string | number; title?: string | null };
export type Suggestion = { id: string; title: string };

export type SvAutoCompleteDropdownProps = {
  items: readonly AutoCompleteItem[];
  textInputProps?: SvTextInputProps;
  /**
   * Has to pass on `value`, `onFocus`, `onBlur` and `onChangeText`, since the list is opened,
   * filtered and closed through them.
   */
  InputComponent?: ComponentType<SvTextInputProps>;
  /**
   * If it returns null or undefined for a suggestion, the plain title is shown instead.
   */
  renderItem?: (suggestion: Suggestion) => ReactNode;
  /**
   * Gets null when the text is emptied. Other edits don't call it, so an owner who wants to drop
   * an outdated choice has to listen to `onChangeText`.
   */
  onSelectItem?: (suggestion: Suggestion | null) => void;
  ItemSeparatorComponent?: ReactNode;
  inputContainerStyle?: StyleProp<ViewStyle>;
  suggestionsListContainerStyle?: StyleProp<ViewStyle>;
  suggestionsListMaxHeight?: number;
};

/** Milliseconds for which the list stays open after a blur, so that a suggestion can be pressed. */
const BLUR_DELAY = 150;

/** All suggestions for an empty text; otherwise those whose title contains it. */
const matchingSuggestions = (suggestions: Suggestion[], text: string): Suggestion[] => {
  // Case and outer spaces don't count: " EUR " finds "Euro". Text made only of spaces is trimmed
  // to nothing and so matches every title.
  const wanted = text.trim().toLowerCase();
  return suggestions.filter(({ title }) => title.toLowerCase().includes(wanted));
};

export const SvAutoCompleteDropdown = ({
  items,
  textInputProps = {},
  InputComponent = SvTextInput,
  renderItem,
  onSelectItem,
  ItemSeparatorComponent = <SvItemSeparator size={8} />,
  inputContainerStyle,
  suggestionsListContainerStyle,
  suggestionsListMaxHeight = 240,
}: SvAutoCompleteDropdownProps) => {
  const { colors } = useAppTheme();
  const [isOpen, setIsOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Ids become strings and serve as React keys, so they must differ as strings too: 1 and "1"
  // would collide. A missing title becomes an empty one, which only blank text can match.
  const suggestions = useMemo(
    () => items.map(({ id, title }) => ({ id: String(id), title: title ?? '' })),
    [items],
  );
  // With a `value` from the owner, `typed` is still updated but not shown. The owner must then put
  // the chosen title into `value` itself.
  const text = textInputProps.value === undefined ? typed : String(textInputProps.value);
  const offered = isOpen ? matchingSuggestions(suggestions, text) : [];

  // When focus moves from the input to an option, the blur starts the timer and the option's focus
  // cancels it here.
  const stayOpen = () => {
    clearTimeout(closing.current);
    setIsOpen(true);
  };
  const closeSoon = () => {
    closing.current = setTimeout(() => setIsOpen(false), BLUR_DELAY);
  };
  const choose = (suggestion: Suggestion) => {
    // The press may follow a blur whose timer is still running. Left alone, it could close a list
    // that is opened again within those 150 ms.
    clearTimeout(closing.current);
    setIsOpen(false);
    setTyped(suggestion.title);
    onSelectItem?.(suggestion);
  };

  return (
    <View>
      <View style={[{ padding: 0, backgroundColor: 'transparent' }, inputContainerStyle]}>
        <InputComponent
          {...textInputProps}
          value={text}
          onFocus={(event) => {
            stayOpen();
            textInputProps.onFocus?.(event);
          }}
          onBlur={(event) => {
            closeSoon();
            textInputProps.onBlur?.(event);
          }}
          onChangeText={(next) => {
            setTyped(next);
            setIsOpen(true);
            if (!next) onSelectItem?.(null);
            textInputProps.onChangeText?.(next);
          }}
        />
      </View>
      {offered.length ? (
        <ScrollView
          role={'listbox' as Role}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={[
            {
              marginTop: 4,
              maxHeight: suggestionsListMaxHeight,
              backgroundColor: colors.backgroundSurface,
              borderRadius: 4,
            },
            suggestionsListContainerStyle,
          ]}
          contentContainerStyle={GlobalStyles.p2}
        >
          {offered.map((suggestion, index) => (
            <View key={suggestion.id}>
              {index ? ItemSeparatorComponent : null}
              <SvPressable
                role="option"
                aria-label={suggestion.title}
                onFocus={stayOpen}
                onBlur={closeSoon}
                onPress={() => choose(suggestion)}
                style={{ minHeight: 36, justifyContent: 'center' }}
              >
                {renderItem?.(suggestion) ?? <SvText>{suggestion.title}</SvText>}
              </SvPressable>
            </View>
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
};
