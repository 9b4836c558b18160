/*
 * Makes a zombie from the clip of its kind, stretched over the component and not playing at first.
 */
import { clip, component, type Design } from '#design';

/** A zombie. */
export function shambler(kind: 1 | 2 | 3): Design {
  return component({ width: 120, height: 150 }, [
    clip('n0', `shambler/${kind}`, { left: 0, right: 0, top: 0, bottom: 0, playing: false }),
  ]);
}
