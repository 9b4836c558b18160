import { faces, soldierFaces } from './large-hero-faces';
import { partsOfName, soldiers } from './troops';

/** A drawing that fills half a screen. Its origin is the middle of its lower edge. */
export interface LargeDrawing {
  /** Paths in `art/` of the drawings that are stacked, from back to front. */
  paths: readonly string[];
  /** Position of the face. */
  face: readonly [x: number, y: number];
}

/** All large drawings by name. */
export const largeDrawings: ReadonlyMap<string, LargeDrawing> = new Map([
  ...Object.entries(faces).map(([name, face]): [string, LargeDrawing] => [
    name,
    { paths: [`hero/${name}`], face },
  ]),
  ...soldiers.map((name): [string, LargeDrawing] => {
    const [army, arm] = partsOfName(name);
    return [name, { paths: [`soldier/${army}`, `soldier/${arm}`], face: soldierFaces[arm] }];
  }),
]);
