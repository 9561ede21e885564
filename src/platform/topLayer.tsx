import { type ComponentType, Fragment, type PropsWithChildren } from 'react';
import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** On iOS full-screen modals cover the rest of the app; what lies in this layer stays above them. */
export const TopLayer = (
  Platform.OS === 'ios' ? FullWindowOverlay : Fragment
) as ComponentType<PropsWithChildren>;
