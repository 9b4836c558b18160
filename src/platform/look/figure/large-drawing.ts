import { personOf } from './famous-heroes';
import { faces } from './large-hero-faces';
import { dyed, robes } from './robes';

/** Somebody's drawing that fills half a screen. Its origin is the middle of its lower edge. */
export interface LargeDrawing {
  /** The drawings of `art/` that it is made of. */
  paths: readonly string[];
  /** Where the face lies. */
  face: readonly [x: number, y: number];
  /** Makes one drawing of theirs. */
  join(markups: readonly string[]): string;
}

/** Other clothes are drawn, or the hero's own drawing is dyed. */
export function findLargeDrawing(name: string): LargeDrawing | undefined {
  if (name in faces) return { paths: [`hero/${name}`], face: faces[name], join: ([own]) => own };
  const dye = robes[name]?.dye;
  if (!dye) return undefined;
  const person = personOf(name);
  const face = faces[person];
  return { paths: [`hero/${person}`], face, join: ([own]) => dyed(own, dye, face) };
}
