import { type Element, picture } from '#design';
import { readDrawings } from '#design/drawings/read-drawings';

const folders = { city: readDrawings('city'), fx: readDrawings('fx') };

/** Movement of a picture. The client animates it by this name. */
export type Movement =
  | 'waves'
  | 'hangs'
  | 'turns'
  | 'revolves'
  | 'burns'
  | 'glows'
  | 'hovers'
  | 'drifts'
  | 'smokes'
  | 'sparks'
  | 'petals'
  | 'rises';

type Options = NonNullable<Parameters<typeof picture>[2]>;

interface DrawnOptions extends Options {
  name?: string;
  /** Position of the drawing's origin. */
  at?: readonly [x: number, y: number];
  size?: number;
  moves?: Movement;
}

/** Returns the box of a drawing whose origin lies at a point. */
export function boxAt(
  path: string,
  [atX, atY]: readonly [x: number, y: number],
  size = 1,
): { x: number; y: number; width: number; height: number } {
  const [folder, name] = path.split('/') as [keyof typeof folders, string];
  const drawing = folders[folder][name];
  if (!drawing) throw new Error(`There is no drawing ${path}`);
  const [x, y, width, height] = drawing.box;
  return { x: atX + x * size, y: atY + y * size, width: width * size, height: height * size };
}

export const isDrawn = (path: string): boolean => {
  const [folder, name] = path.split('/') as [keyof typeof folders, string];
  return name in folders[folder];
};

/** A drawing in its original size, unless `size` scales it. */
export function drawn(
  path: string,
  { name, at = [0, 0], size, moves, ...options }: DrawnOptions = {},
): Element {
  const { x: left, y: top, width, height } = boxAt(path, at, size);
  const properties = {
    left,
    top,
    width,
    height,
    untouchable: true,
    ...(moves && { userData: { moves } }),
    ...options,
  };
  return name ? picture(name, path, properties) : picture(path, properties);
}
