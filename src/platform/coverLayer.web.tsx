import { Modal } from 'react-native';
import type { CoverLayerProps } from './coverLayer';

/** Doesn't fade out: until it had, it would take the focus back from a field of the next page. */
export const CoverLayer = ({ visible, children }: CoverLayerProps) =>
  visible ? (
    <Modal transparent animationType="fade">
      {children}
    </Modal>
  ) : null;
