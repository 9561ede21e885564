import {
  Component,
  type Context,
  createElement,
  type ReactNode,
  use,
  useCallback,
  useMemo,
  useState,
} from 'react';

type AnyContext = Context<unknown>;
type TreeNode = { type?: unknown; return?: TreeNode | null };

const CONTEXT_TYPE = Symbol.for('react.context');

const isContext = (type: unknown): type is AnyContext =>
  typeof type === 'object' &&
  type !== null &&
  (type as { $$typeof?: symbol }).$$typeof === CONTEXT_TYPE;

/**
 * `contextsAbove` stops at this component. The contexts above it are available to every sheet, or
 * belong to the sheet around the owner.
 */
export const SheetEdge = ({ children }: { children: ReactNode }) => children;

/** The contexts that are provided between `node` and the nearest `SheetEdge` above it. */
const contextsAbove = (node: TreeNode | null | undefined): AnyContext[] => {
  const found = new Set<AnyContext>();
  for (let current = node; current && current.type !== SheetEdge; current = current.return) {
    if (isContext(current.type)) found.add(current.type);
  }
  return [...found];
};

type ScoutProps = { onFound: (contexts: AnyContext[]) => void };

/** Rendered at the place of the sheet's owner, to find the contexts that are provided there. */
class Scout extends Component<ScoutProps> {
  override componentDidMount() {
    const { _reactInternals } = this as unknown as { _reactInternals?: TreeNode };
    this.props.onFound(contextsAbove(_reactInternals));
  }
  override render() {
    return null;
  }
}

/**
 * Phones render a sheet elsewhere in the tree, without the contexts of its owner, such as its form
 * or navigation. `carry` provides them again, always with their current values.
 */
export const useContextBridge = () => {
  const [contexts, setContexts] = useState<AnyContext[]>();
  const values = (contexts ?? []).map((context) => use(context));
  const onFound = useCallback((found: AnyContext[]) => setContexts(found), []);
  const scout = useMemo(() => <Scout onFound={onFound} />, [onFound]);

  const carry = (children: ReactNode) => {
    let content = children;
    for (const [index, context] of (contexts ?? []).entries()) {
      content = createElement(context, { value: values[index] }, content);
    }
    return <SheetEdge>{content}</SheetEdge>;
  };

  return { scout, carry, ready: contexts !== undefined };
};
