import { type DrawingFile, drawingFolders, readDrawings } from './read-drawings.ts';

/** Drawings of one folder that are loaded with one request. */
export interface PackedDrawings {
  folder: string;
  drawings: Record<string, DrawingFile>;
}

/** Drawings with more characters than this get a request of their own. */
const large = 20_000;
/** Maximum length of the small drawings in one request, in characters. */
const maxSharedSize = 150_000;

/** Groups all drawings into requests: each large one alone, the small ones of a folder together. */
export function packDrawings(): PackedDrawings[] {
  return drawingFolders().flatMap(folder => {
    const packs: PackedDrawings[] = [];
    let small: PackedDrawings | undefined;
    let free = 0;
    for (const [name, drawing] of Object.entries(readDrawings(folder))) {
      const { length } = drawing.markup;
      if (length > large) {
        packs.push({ folder, drawings: { [name]: drawing } });
        continue;
      }
      if (!small || length > free) {
        small = { folder, drawings: {} };
        packs.push(small);
        free = maxSharedSize;
      }
      small.drawings[name] = drawing;
      free -= length;
    }
    return packs;
  });
}
