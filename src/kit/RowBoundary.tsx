import { Component, type ReactElement } from 'react';
import { Logger } from '#/utils/logger';

type Drawn = ReactElement | null;
type RowBoundaryProps = { item: unknown; draw: () => Drawn };

const Row = ({ draw }: Pick<RowBoundaryProps, 'draw'>) => draw();

/** Lists use their rows again for other items, so a failure counts for the item that caused it. */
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
 * Draws the rows of a list so that one which can't be drawn is left out and takes no other with it.
 * With `keyOf`, what a row holds of its own ends with its item instead of passing to the next one.
 */
export const boundedRow =
  <Info extends { item: unknown }>(
    draw: (info: Info) => Drawn,
    keyOf?: (item: Info['item']) => string,
  ) =>
  (info: Info): ReactElement => (
    <RowBoundary key={keyOf?.(info.item)} item={info.item} draw={() => draw(info)} />
  );
