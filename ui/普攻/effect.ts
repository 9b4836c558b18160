import { component, type Design, picture, type TransitionStep } from '#design';
import { readDrawings } from '#design/drawings/read-drawings';

/**
 * One drawing of `art/fx` or, as `strike/burst`, of `art/strike`, and what becomes of it. Places are seen from the
 * effect's origin, times are seconds.
 */
export interface Layer {
  art: string;
  x?: number;
  y?: number;
  /** When it appears. */
  at?: number;
  time: number;
  /** Its size at the beginning and at the end. */
  scale?: readonly [from: number, to: number];
  /** Degrees, likewise. */
  turn?: readonly [from: number, to: number];
  /** How far it goes. */
  offset?: readonly [x: number, y: number];
  alpha?: number;
  /** Light that adds to what lies below it. */
  additive?: boolean;
  ease?: TransitionStep['ease'];
  /** Doesn't go out in its last third. */
  stays?: boolean;
  /** Goes on from there, and goes out meanwhile. */
  next?: { time: number; scale?: number; turn?: number; offset?: readonly [x: number, y: number] };
}

const strikes = Object.entries(readDrawings('strike')).map(
  ([name, file]) => [`strike/${name}`, file] as const,
);
const drawings = { ...readDrawings('fx'), ...Object.fromEntries(strikes) };

/** Something that is seen once: layers from back to front, which `t0` plays. */
export function effect(...layers: readonly Layer[]): Design {
  const steps = layers.flatMap((layer, index) => stepsOf(layer, nameOf(index)));
  return component({ width: 1, height: 1, transitions: { t0: { steps } } }, layers.map(pictureOf));
}

/** How far the middle of a side is from that of the field. */
const toSide = 203;

/**
 * The same layers for whoever acts from behind an army. His effects are shown in the middle of the field and twice as
 * large, so what covers a side moves there at half its size.
 *
 * @param delay - seconds until it begins
 */
export function overSide(side: 'own' | 'other', layers: readonly Layer[], delay = 0): Layer[] {
  const shift = side === 'own' ? -toSide : toSide;
  return layers.map(layer => {
    const { x = 0, y = 0, at = 0, scale: [from, to] = [1, 1], offset: [right, down] = [0, 0], next } = layer;
    const half: Layer = { ...layer, at: at + delay, x: (x + shift) / 2, y: y / 2, scale: [from / 2, to / 2] };
    if (next) half.next = { ...next, ...halfOf(next) };
    return { ...half, offset: [right / 2, down / 2] };
  });
}

function halfOf({ scale, offset }: NonNullable<Layer['next']>): Partial<Layer['next']> {
  return { scale: scale && scale / 2, offset: offset && [offset[0] / 2, offset[1] / 2] };
}

const nameOf = (index: number): string => `layer${index}`;

function placeOf({ art, x = 0, y = 0 }: Layer) {
  const [left, top, width, height] = drawings[art].box;
  return { left: x + left, top: y + top, width, height };
}

function pictureOf(layer: Layer, index: number) {
  const [left, top, width, height] = drawings[layer.art].box;
  const { additive } = layer;
  const pivot = [-left / width, -top / height] as const;
  const path = layer.art.includes('/') ? layer.art : `fx/${layer.art}`;
  return picture(nameOf(index), path, { ...placeOf(layer), pivot, additive, alpha: 0 });
}

function stepsOf(layer: Layer, child: string): TransitionStep[] {
  const { at = 0, time, scale = [1, 1], turn = [0, 0], offset = [0, 0], alpha = 1, ease, stays } = layer;
  const { left: x, top: y } = placeOf(layer);
  const { next } = layer;
  const from = { x, y, scale: scale[0], rotation: turn[0] };
  const to = { x: x + offset[0], y: y + offset[1], scale: scale[1], rotation: turn[1] };
  return [
    ...(at ? [{ child, at: 0, to: { alpha: 0 } }] : []),
    { child, at, to: { alpha } },
    { child, at, duration: time, ease, from, to },
    ...(next ? goingOn(child, at + time, to, next) : []),
    ...(stays || next ? [] : [{ child, at: at + (time * 2) / 3, duration: time / 3, to: { alpha: 0 } }]),
  ];
}

function goingOn(
  child: string,
  at: number,
  from: { x: number; y: number; scale: number; rotation: number },
  { time, scale = from.scale, turn = from.rotation, offset = [0, 0] }: NonNullable<Layer['next']>,
): TransitionStep[] {
  const to = { x: from.x + offset[0], y: from.y + offset[1], scale, rotation: turn };
  return [
    { child, at, duration: time, ease: 'quadOut', from, to },
    { child, at: at + time * 0.4, duration: time * 0.6, to: { alpha: 0 } },
  ];
}
