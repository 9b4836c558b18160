import { type Element, part, picture, shape } from '#design';
import type { SkinName } from '#platform/look/skin';
import { inside } from '../公用0组件/cell';

interface Scene {
  /** How far its upper edge lies above that of the head, and its size. */
  above: number;
  width: number;
  height: number;
  /** Behind a scene that has none of its own. */
  sky?: SkinName;
}

/** The place that a chronicle tells of, seen over the desk where it is written. */
export const recordHead = (place: string, { above, width, height, sky }: Scene): Element =>
  part('', { self: 'stretch', height: 190, untouchable: true }, [
    part('', { ...inside(3), overflow: 'hidden' }, [
      sky && shape(sky, inside(0)),
      picture(place, { centre: 'x', top: -above, width, height }),
      picture('note/desk', { centre: 'x', bottom: -10, width: 720, height: 210 }),
    ]),
    shape('artFrame', inside(0)),
  ]);
