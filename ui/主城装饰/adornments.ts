/*
 * Holds the decoration data of the city's buildings, in tables keyed by a building's `drawing`
 * name. `house` looks up that name in each table: adornments become moving pictures behind or in
 * front of the body, `siteFlags` places the flag of a locked building, and `lamps` the night
 * lights of an open one. A name may be absent from `adornments` and `lamps`, which then add
 * nothing, but `siteFlags` needs an entry for each building that is drawn. Offsets are unscaled,
 * since `house` multiplies them by the building's size.
 */
import type { Movement } from './drawn';

/** An animated part of a building. */
export interface Adornment {
  /**
   * Path in the form `folder/name`, where the folder is `city` or `fx`. `boxAt` throws for a path
   * without a drawing.
   */
  drawing: string;
  moves: Movement;
  /** Centre of the movement, as a share of the size. */
  pivot?: readonly [x: number, y: number];
  /** Position of its origin, relative to the building's foot. */
  at?: readonly [x: number, y: number];
  /**
   * Scale on top of the building's own, 1 when absent. The smoke of `hermit` has 0.7 on a building
   * of size 0.8, so it is drawn at 0.56.
   */
  size?: number;
  /**
   * Draws the part below the building's picture. Absent counts as in front.
   */
  behind?: boolean;
}

/** A flag that is fixed to a pole on its other side. */
const flag = (drawing: string, flies: 'left' | 'right'): Adornment => ({
  drawing,
  moves: 'waves',
  pivot: [flies === 'left' ? 1 : 0, 0.5],
});

/**
 * The pivot is the middle of the upper edge, where the cloth or lantern is fastened. Without `at`,
 * the drawing's origin lies on the building's foot.
 */
const hanging = (drawing: string, at?: Adornment['at']): Adornment => ({
  drawing,
  moves: 'hangs',
  pivot: [0.5, 0],
  at,
});

/**
 * The pivot is the middle of the lower edge, so the base stays in place while the flame moves.
 * `more` is spread last and can therefore replace the defaults as well as add `behind` or `at`.
 */
const flame = (drawing: string, more?: Partial<Adornment>): Adornment => ({
  drawing,
  moves: 'burns',
  pivot: [0.5, 1],
  ...more,
});

const glow = (drawing: string): Adornment => ({ drawing, moves: 'glows', pivot: [0.5, 0.5], behind: true });

/**
 * The array holds the same object `count` times, not copies, so a change to one entry would show
 * in all of them. `adornment` still builds a separate picture from each.
 */
const many = (count: number, adornment: Adornment): Adornment[] => Array(count).fill(adornment);

const middle = [0.5, 0.5] as const;

/** Animated parts by the name of the building's drawing. */
export const adornments: Readonly<Record<string, readonly Adornment[]>> = {
  soul: [glow('city/soul-glow'), flame('city/soul-flame', { behind: true })],
  tower: [
    glow('city/tower-glow'),
    ...[1, 2, 3].map(number => ({ drawing: `city/tower-cloud-${number}`, moves: 'hovers' }) as const),
  ],
  star: [glow('city/star-glow'), { drawing: 'city/star-sphere', moves: 'revolves', pivot: middle }],
  rebirth: [
    glow('city/rebirth-glow'),
    flame('city/rebirth-flame', { behind: true }),
    flame('city/rebirth-torch'),
    flame('city/rebirth-torch', { at: [224, 0] }),
    ...many(5, { drawing: 'fx/spark', moves: 'sparks', pivot: middle, at: [0, -150] }),
  ],
  recruit: [
    hanging('city/recruit-banner-1'),
    hanging('city/recruit-banner-2'),
    hanging('city/lantern'),
    hanging('city/lantern', [-156, 0]),
  ],
  council: [
    ...[1, 2, 3].map(number => flag(`city/council-flag-${number}`, 'left')),
    ...[4, 5, 6, 7].map(number => flag(`city/council-flag-${number}`, 'right')),
  ],
  sage: [flag('city/sage-flag', 'right')],
  treasure: [glow('city/treasure-glow')],
  arena: [
    ...[1, 2].map(number => flag(`city/arena-flag-${number}`, 'left')),
    ...[3, 4].map(number => flag(`city/arena-flag-${number}`, 'right')),
  ],
  workshop: [
    { drawing: 'city/workshop-wheel', moves: 'turns', pivot: middle },
    ...many(5, { drawing: 'city/puff', moves: 'smokes', pivot: middle, at: [65, -212], behind: true }),
  ],
  shop: [hanging('city/shop-banner')],
  bazaar: [1, 2, 3].map(number => flag(`city/bazaar-flag-${number}`, 'right')),
  beauty: many(6, { drawing: 'fx/petal', moves: 'petals', pivot: middle, size: 0.35, at: [-122, -110] }),
  hermit: many(4, {
    drawing: 'city/puff',
    moves: 'smokes',
    pivot: middle,
    at: [-56, -122],
    size: 0.7,
    behind: true,
  }),
  front: [flag('city/front-flag-1', 'left'), flag('city/front-flag-2', 'right')],
};

/** Flag on the scaffolding of a locked building, relative to the building's foot. */
export const siteFlags: Readonly<Record<string, readonly [x: number, y: number]>> = {
  soul: [-146, -185],
  tower: [-104, -185],
  hermit: [-146, -156],
  star: [-126, -185],
  rebirth: [-146, -185],
  recruit: [-146, -170],
  council: [-146, -185],
  mansion: [-146, -185],
  sage: [-146, -172],
  treasure: [-122, -185],
  arena: [-146, -166],
  workshop: [-146, -185],
  shop: [-132, -174],
  bazaar: [-146, -139],
  beauty: [-146, -168],
  front: [-146, -185],
};

/** Lights at night, relative to the building's foot. */
export const lamps: Readonly<Record<string, readonly (readonly [x: number, y: number, size: number])[]>> = {
  soul: [[0, -60, 1.5]],
  hermit: [[0, -32, 1.2]],
  rebirth: [[0, -60, 2]],
  recruit: [
    [78, -74, 0.9],
    [-78, -74, 0.9],
  ],
  council: [[0, -60, 2]],
  mansion: [
    [0, -50, 2.4],
    [-180, -100, 1.2],
    [180, -100, 1.2],
  ],
  sage: [[0, -46, 1.8]],
  treasure: [[0, -40, 1.7]],
  arena: [[0, -60, 2]],
  workshop: [[14, -30, 1.5]],
  shop: [
    [0, -46, 1.9],
    [98, -60, 0.7],
  ],
  bazaar: [[0, -40, 1.9]],
  beauty: [[0, -60, 1.7]],
  front: [
    [-110, -110, 1.1],
    [90, -60, 1.4],
  ],
};
