import EnLocales from './en';
import fa from './fa';

/** A translation table: each name leads to a text or to another table. */
export type TextTree = { readonly [name: string]: string | TextTree };

export type Namespace = keyof typeof EnLocales;
export type TextTable = Record<Namespace, TextTree>;

export { EnLocales };
export const FaLocals: TextTable = fa;

type LeafPath<Tree> = {
  [Name in keyof Tree & (string | number)]: Tree[Name] extends string
    ? `${Name}`
    : `${Name}.${LeafPath<Tree[Name]>}`;
}[keyof Tree & (string | number)];

type NodePath<Tree> = {
  [Name in keyof Tree & (string | number)]: Tree[Name] extends string
    ? never
    : `${Name}` | `${Name}.${NodePath<Tree[Name]>}`;
}[keyof Tree & (string | number)];

/** Every key path of a namespace that leads to a text. */
export type TextKey<Name extends Namespace> = {
  [Each in Name]: LeafPath<(typeof EnLocales)[Each]>;
}[Name];
/** Every key path of a namespace that leads to a sub-tree. */
export type TreeKey<Name extends Namespace> = {
  [Each in Name]: NodePath<(typeof EnLocales)[Each]>;
}[Name];

/** `Key` itself if it is built at run time, else one of `Known`: a literal key has to exist. */
export type Checked<Key extends string, Known extends string> =
  Record<never, never> extends Record<Key, 1> ? Key : Known;
