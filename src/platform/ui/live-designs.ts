import { Signal } from '../signal';
import type { ComponentData } from './design-data';
import { replaceDesign } from './factory';

/**
 * Raised in development when designs were edited, with their addresses. New components use the edited design; existing
 * ones have to be created again.
 *
 * ```ts
 * designsEdited.add(addresses => reopen(addresses));
 * ```
 */
export const designsEdited = new Signal<[addresses: readonly string[]]>();

import.meta.hot?.on('designs-edited', (edited: Record<string, ComponentData>) => {
  for (const [address, design] of Object.entries(edited)) replaceDesign(address, design);
  designsEdited.raise(Object.keys(edited));
});
