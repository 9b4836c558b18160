import { faces } from './large-hero-faces';

/** Somebody's drawing that fills half a screen. Its origin is the middle of its lower edge. */
export interface LargeDrawing {
  /** The drawings of `art/` that it is made of. */
  paths: readonly string[];
  /** Where the face lies. */
  face: readonly [x: number, y: number];
  /** Makes one drawing of theirs. */
  join(markups: readonly string[]): string;
}

export function findLargeDrawing(name: string): LargeDrawing | undefined {
  if (name in faces) return { paths: [`hero/${name}`], face: faces[name], join: ([own]) => own };
  return undefined;
}
