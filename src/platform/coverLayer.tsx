import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export type CoverLayerProps = { visible: boolean; children?: ReactNode };

/** Fades in over all that is on the screen, and takes every touch while it is visible. */
export const CoverLayer = ({ visible, children }: CoverLayerProps) => (
  <Modal visible={visible} transparent statusBarTranslucent animationType="fade">
    {children}
  </Modal>
);
