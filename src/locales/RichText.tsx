import { cloneElement, Fragment, type ReactElement, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { fillValues, findNode } from './i18n';
import type { Checked, Namespace, TextKey } from './index';
import { readTags, type TextPiece } from './tags';

type RichTextProps<Key extends string, Name extends Namespace> = {
  i18nKey: Checked<Key, TextKey<Name>>;
  ns: Name;
  /** One element for each tag number; the text inside the tag becomes its content. */
  components: ReactElement<{ children?: ReactNode }>[];
  values?: Record<string, unknown>;
};

/**
 * A text with numbered tags, for use inside an `SvText`. Tags are read before the values are
 * inserted, so a value can't add a tag.
 */
export const RichText = <Key extends string, Name extends Namespace>({
  i18nKey,
  ns,
  components,
  values,
}: RichTextProps<Key, Name>) => {
  const { i18n } = useTranslation();

  const draw = (piece: TextPiece, index: number): ReactNode => {
    if (typeof piece === 'string') return fillValues(piece, values);
    const content = piece.pieces.map(draw);
    const component = components[piece.tag];
    if (!component) return <Fragment key={index}>{content}</Fragment>;
    return content.length
      ? cloneElement(component, { key: index }, ...content)
      : cloneElement(component, { key: index });
  };

  const text = findNode(i18n.language, [ns], i18nKey);
  return typeof text === 'string' ? readTags(text).map(draw) : i18nKey;
};
