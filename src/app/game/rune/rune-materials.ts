import type { MaterialKind } from '#app/widgets/choices/material-picker';
import type { Rune } from './rune';

/** Runes that are used up, the plainest first. */
export const runeMaterials: MaterialKind<Rune> = {
  idOf: ({ runeUniqueId }) => runeUniqueId,
  nameOf: ({ runeName }) => runeName,
  order: (left, right) => left.order - right.order || left.score - right.score,
};
