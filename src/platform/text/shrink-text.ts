import { type LayoutOptions, layOut, type TextLayout, type TextPiece } from './text-layout';
import { resizeStyle } from './text-style';

const step = 0.94;
/** Minimum font size. Longer texts are cut. */
const smallestSize = 16;

/** Lays out a text at the largest size that fits into a box, in as many lines as there is space for. */
export function shrinkText(
  pieces: readonly TextPiece[],
  box: { width: number; height: number },
  { lineSpacing }: Pick<LayoutOptions, 'lineSpacing'> = {},
): TextLayout {
  const options = { width: box.width, lineSpacing };
  const largest = Math.max(...pieces.map(({ style }) => style.size));
  for (let share = 1; largest * share >= smallestSize || share === 1; share *= step) {
    const layout = layOut(scale(pieces, share), { ...options, tooLong: 'wrap' });
    // A single line may be slightly higher than its box.
    if (layout.lines.length === 1 || layout.height <= box.height + 1) return layout;
  }
  return layOut(scale(pieces, smallestSize / largest), { ...options, tooLong: 'cut' });
}

function scale(pieces: readonly TextPiece[], share: number): readonly TextPiece[] {
  if (share === 1) return pieces;
  return pieces.map(piece => ({
    ...piece,
    style: resizeStyle(piece.style, Math.floor(piece.style.size * share)),
    picture: piece.picture && {
      ...piece.picture,
      width: piece.picture.width * share,
      height: piece.picture.height * share,
    },
  }));
}
