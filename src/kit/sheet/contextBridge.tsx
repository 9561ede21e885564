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

/** Stands where the host ends, below it or in a sheet: what is provided above is the host's own. */
export const SheetEdge = ({ children }: { children: ReactNode }) => children;

/** The contexts between `node` and the host. */
const contextsAbove = (node: TreeNode | null | undefined): AnyContext[] => {
  const found = new Set<AnyContext>();
  for (let current = node; current && current.type !== SheetEdge; current = current.return) {
    if (isContext(current.type)) found.add(current.type);
  }
  return [...found];
};

type ScoutProps = { onFound: (contexts: AnyContext[]) => void };

/** Stands where the sheet's owner stands and looks up from there. */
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
 * The phone's sheet host draws its sheets elsewhere in the tree, where they'd lose the contexts of
 * their owner (its form, its screen's navigation). `carry` gives them back, always as they are now.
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
