/*
 * Looks up two components by name at load time and puts one that renders nothing in place of a
 * missing export.
 */
import type { ComponentType } from 'react';
import * as components from '#/components';

// biome-ignore lint/suspicious/noExplicitAny: until they land
const pick = (name: string): ComponentType<any> =>
  (components as unknown as Record<string, ComponentType>)[name] ?? (() => null);
export const TransferModal = pick('TransferModal');
export const Disclaimer = pick('Disclaimer');
