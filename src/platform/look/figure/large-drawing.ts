import { faces, soldierFaces } from './large-hero-faces';
import { partsOfName, soldiers } from './troops';

/** Somebody's drawing that fills half a screen. Its origin is the middle of its lower edge. */
export interface LargeDrawing {
  /** The drawings of `art/` that it is made of, one after the other. */
  paths: readonly string[];
  /** Where the face lies. */
  face: readonly [x: number, y: number];
}

/** Everybody who has one. */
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
