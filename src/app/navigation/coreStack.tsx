/*
 * Creates the root stack with the platform's native navigator, typed by its routes.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { RootStackParamList } from '#/constants/routes';

export const CoreStack = createNativeStackNavigator<RootStackParamList>();
