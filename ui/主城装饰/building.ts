/*
 * Builds the two elements of a city building: the house with its touch area, and the board with
 * its name. `house` stacks rear adornments, body, front adornments, night lights and site flag in
 * that order, and the page of `状态` decides which of them show. Each helper receives the foot in
 * the coordinates of the house's box, and the scale, so that all parts stay aligned. `nameBoard`
 * is separate because the caller puts the boards in layers of their own.
 */
import { type Element, icon, noneSome, part, picture, row, shape, text } from '#design';
import { type Adornment, adornments, lamps, siteFlags } from './adornments';
import { boxAt, drawn, isDrawn } from './drawn';
import { seenBy } from './seen-by';

export interface Building {
  /** Title of the building. Code also finds it by this name. */
  key: string;
  /**
   * Name without a folder. It selects the entries in the adornment tables and the pictures
   * `city/<name>` and `city/<name>-locked`, which must both exist; `city/<name>-lights` is
   * optional.
   */
  drawing: string;
  /** Position of the building's foot. */
  at: readonly [x: number, y: number];
  /**
   * Scales the pictures and their offsets, but not `solid`, which is given in final size.
   */
  size?: number;
  /** Size of the touch area. */
  solid: readonly [width: number, height: number];
}

const open = { 状态: '开启' };
const closed = { 状态: '未开启' };
const states = ['开启', '未开启'];
const board = { width: 170, height: 38, letter: 22, padding: 18 };

/** A building. Its box is the touch area. */
export function house({ key, drawing, at: [x, y], size = 1, solid: [width, height] }: Building): Element {
  // The foot within the house's own box, since children are placed relative to it: a `solid` of
  // [230, 190] gives [115, 190].
  const foot = [width / 2, height] as const;
  const adorned = (behind: boolean): Element[] =>
    (adornments[drawing] ?? [])
      .filter(each => !!each.behind === behind)
      .map(each => adornment(each, foot, size));
  return part(
    `区域_${key}`,
    { left: x - width / 2, top: y - height, width, height, pivot: [0.5, 1], pages: { 状态: states } },
    [
      ...adorned(true),
      body(drawing, foot, size),
      ...adorned(false),
      lights(drawing, foot, size),
      siteFlag(drawing, foot, size),
    ],
  );
}

/** Name of a building, at its foot. */
export function nameBoard({ key, at: [x, y] }: Building): Element {
  // Estimated width of the plate, used only to place the badge dot. Three characters give 3 * 22 +
  // 36 = 102, so the dot starts at (170 + 102) / 2 - 15 = 121, which is 15 before the plate's
  // right edge at 136.
  const width = key.length * board.letter + 2 * board.padding;
  // With the pivot as anchor, `left` and `top` place the pivot and not the corner. The board is
  // thus centred on the foot and begins 5 above it.
  return part(
    `按钮_${key}`,
    {
      as: 'button',
      left: x,
      top: y,
      width: board.width,
      height: board.height,
      pivot: [0.5, 5 / board.height],
      pivotAsAnchor: true,
      pages: { 状态: states, 红点: noneSome },
    },
    [
      row(
        {
          skin: 'plate',
          centre: 'x',
          top: 0,
          height: board.height,
          padding: [0, board.padding],
          gap: 6,
          live: true,
        },
        [icon('铁锤', { size: 24, on: closed }), text.strongOnTeal('title', key, { size: board.letter })],
      ),
      shape('badgeDot', {
        width: 26,
        height: 26,
        left: (board.width + width) / 2 - 15,
        top: -11,
        on: { 红点: '有' },
      }),
    ],
  );
}

type Point = readonly [x: number, y: number];

/** Uses one picture for both states, so that only the visible drawing is loaded. */
function body(drawing: string, foot: Point, size: number): Element {
  // The box belongs to the look because the locked drawing may have other dimensions; switching
  // only the icon would stretch it into the open building's box.
  const look = (path: string) => ({ icon: path, ...boxAt(path, foot, size) });
  const path = `city/${drawing}`;
  const { x: left, y: top, width, height } = boxAt(path, foot, size);
  return picture('body', '', {
    left,
    top,
    width,
    height,
    when: { 状态: { 开启: look(path), 未开启: look(`${path}-locked`) } },
  });
}

/** Lit windows and lamps, visible at night. */
function lights(drawing: string, foot: Point, size: number): Element {
  // Checked with `isDrawn` first, because `drawn` throws for a missing drawing and not every
  // building needs lit windows.
  const windows = `city/${drawing}-lights`;
  return seenBy(
    'night',
    [
      ...(isDrawn(windows) ? [drawn(windows, { at: foot, size, additive: true })] : []),
      ...(lamps[drawing] ?? []).map(([x, y, reach]) =>
        drawn('city/lamplight', { at: [foot[0] + x * size, foot[1] + y * size], size: reach * size }),
      ),
    ],
    { on: open },
  );
}

function adornment(
  { drawing, moves, pivot, at: [x, y] = [0, 0], size: own = 1 }: Adornment,
  foot: Point,
  size: number,
): Element {
  // The offset grows with the building, so the part stays on the same spot of the drawing: 224 at
  // size 0.82 becomes 183.68.
  const at = [foot[0] + x * size, foot[1] + y * size] as const;
  return drawn(drawing, { at, size: own * size, moves, pivot, on: open });
}

function siteFlag(drawing: string, foot: Point, size: number): Element {
  const [x, y] = siteFlags[drawing];
  const at = [foot[0] + x * size, foot[1] + y * size] as const;
  return drawn('city/site-flag', { at, size, moves: 'waves', pivot: [0, 0.5], on: closed });
}
