import { Modal } from 'react-native';
import type { CoverLayerProps } from './coverLayer';

/**
 * Closes without a fade-out, during which the `Modal` would take the focus back from a field on the
 * next page.
 */
export const CoverLayer = ({ visible, children }: CoverLayerProps) =>
  visible ? (
    <Modal transparent animationType="fade">
      {children}
    </Modal>
  ) : null;
