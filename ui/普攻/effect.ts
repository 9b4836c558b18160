import { component, type Design, picture, type TransitionStep } from '#design';
import { readDrawings } from '#design/drawings/read-drawings';

/**
 * A drawing of an effect with its animation. `art` is a name in `art/fx`, or a path such as `strike/burst`. Positions
 * are relative to the effect's origin, times are in seconds.
 */
export interface Layer {
  art: string;
  x?: number;
  y?: number;
  /** Start time. Default: 0. */
  at?: number;
  time: number;
  /** Scale at the start and at the end. Default: 1. */
  scale?: readonly [from: number, to: number];
  /** Rotation at the start and at the end, in degrees. Default: 0. */
  turn?: readonly [from: number, to: number];
  /** Distance by which the drawing moves. */
  offset?: readonly [x: number, y: number];
  alpha?: number;
  /** Blends the drawing additively, for light. */
  additive?: boolean;
  ease?: TransitionStep['ease'];
  /** Keeps the drawing visible. Otherwise it fades out in the last third of `time`. */
  stays?: boolean;
  /** A second movement, during which the drawing fades out. */
  next?: { time: number; scale?: number; turn?: number; offset?: readonly [x: number, y: number] };
}

const strikes = Object.entries(readDrawings('strike')).map(
  ([name, file]) => [`strike/${name}`, file] as const,
);
const drawings = { ...readDrawings('fx'), ...Object.fromEntries(strikes) };

/** An effect that plays once, with the transition `t0`. The last layer is in front. */
export function effect(...layers: readonly Layer[]): Design {
  const steps = layers.flatMap((layer, index) => stepsOf(layer, nameOf(index)));
  return component({ width: 1, height: 1, transitions: { t0: { steps } } }, layers.map(pictureOf));
}

/** Horizontal distance between the centre of the field and that of a team, in pixels. */
const toSide = 203;

/**
 * Adapts layers for supporters, such as beasts. Their effects are shown in the middle of the field at double size, so
 * positions and scales are halved and moved over one team.
 *
 * @param delay - seconds before the effect begins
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
