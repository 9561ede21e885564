import { type ComponentType, Fragment, type PropsWithChildren } from 'react';
import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** On iOS modal pages cover the rest of the app; the content of this layer stays above them. */
export const TopLayer = (
  Platform.OS === 'ios' ? FullWindowOverlay : Fragment
) as ComponentType<PropsWithChildren>;
