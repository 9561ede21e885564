import { Component, type ReactElement } from 'react';
import { Logger } from '#/utils/logger';

type Drawn = ReactElement | null;
type RowBoundaryProps = { item: unknown; draw: () => Drawn };

const Row = ({ draw }: Pick<RowBoundaryProps, 'draw'>) => draw();

/** Lists reuse a row for other items, so the error state is reset when the item changes. */
class RowBoundary extends Component<RowBoundaryProps, { hasFailed: boolean; item: unknown }> {
  override state = { hasFailed: false, item: this.props.item };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ item }: RowBoundaryProps, state: { item: unknown }) {
    return item === state.item ? null : { hasFailed: false, item };
  }

  override componentDidCatch(error: Error) {
    Logger.log({ fileName: 'RowBoundary', log: error });
  }

  override render() {
    return this.state.hasFailed ? null : <Row draw={this.props.draw} />;
  }
}

/**
 * Wraps a list's `renderItem`: a row that fails to render is left out and the other rows stay. With
 * `keyOf`, a reused row starts with fresh state instead of the previous item's.
 */
export const rowWithErrorBoundary =
  <Info extends { item: unknown }>(
    draw: (info: Info) => Drawn,
    keyOf?: (item: Info['item']) => string,
  ) =>
  (info: Info): ReactElement => (
    <RowBoundary key={keyOf?.(info.item)} item={info.item} draw={() => draw(info)} />
  );
