import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export type CoverLayerProps = { visible: boolean; children?: ReactNode };

/** Covers the whole screen and blocks all touches while it is visible. */
export const CoverLayer = ({ visible, children }: CoverLayerProps) => (
  <Modal visible={visible} transparent statusBarTranslucent animationType="fade">
    {children}
  </Modal>
);
