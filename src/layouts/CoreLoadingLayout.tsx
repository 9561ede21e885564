/*
 * Renders its children only while the store's `coreLoadingSelectors` value is truthy, and nothing
 * otherwise.
 */
import type { ReactNode } from 'react';
import { AppSelectors } from '#/state/app';
import { useAppSelector } from '#/state/hooks';

export const CoreLoadingLayout = ({ children }: { children?: ReactNode }) =>
  useAppSelector(AppSelectors.coreLoadingSelectors) ? children : null;
