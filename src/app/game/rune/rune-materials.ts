import type { MaterialKind } from '#app/widgets/choices/material-picker';
import type { Rune } from './rune';

/** Runes used as material, lowest order first. */
export const runeMaterials: MaterialKind<Rune> = {
  idOf: ({ runeUniqueId }) => runeUniqueId,
  nameOf: ({ runeName }) => runeName,
  order: (left, right) => left.order - right.order || left.score - right.score,
};
