import { type Element, picture } from '#design';
import { readDrawings } from '#design/drawings/read-drawings';

const folders = { city: readDrawings('city'), fx: readDrawings('fx') };

/** How the pictures of the city move. The client knows each way by its name. */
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
  /** The point on which the drawing's own origin lies. */
  at?: readonly [x: number, y: number];
  size?: number;
  moves?: Movement;
}

/** Where a drawing lies when its own origin lies on a point. */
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

/** A drawing as large as it was drawn, unless a size is given. */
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
