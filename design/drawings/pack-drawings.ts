import { type DrawingFile, drawingFolders, readDrawings } from './read-drawings.ts';

/** Drawings of one folder that are loaded together, by name. */
export interface PackedDrawings {
  folder: string;
  drawings: Record<string, DrawingFile>;
}

/** Of so many characters a drawing is worth a request of its own. */
const large = 20_000;
/** Small drawings share a request up to this length. */
const maxSharedSize = 150_000;

/** All drawings: each large one alone, the small ones of a folder together, since they are often shown together. */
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
