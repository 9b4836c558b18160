/*
 * Tells the material picker how to identify, name and sort gems; equal levels are ordered by
 * ascending reference id.
 */
import type { MaterialKind } from '#app/widgets/choices/material-picker';
import type { Gem } from './gem';

/** Gems used as material, lowest level first. */
export const gemMaterials: MaterialKind<Gem> = {
  idOf: ({ gemUniqueId }) => gemUniqueId,
  nameOf: ({ getName }) => getName,
  order: (left, right) => left.gemstoneRef.level - right.gemstoneRef.level || left.gemRefId - right.gemRefId,
};
