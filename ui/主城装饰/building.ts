import { type Element, icon, noneSome, part, picture, row, shape, text } from '#design';
import { type Adornment, adornments } from './adornments';
import { boxAt, drawn } from './drawn';

export interface Building {
  /** What it is called: on its sign, and in the code. */
  key: string;
  drawing: string;
  /** Where its foot stands. */
  at: readonly [x: number, y: number];
  size?: number;
  /** Width and height of what a finger can touch of it. */
  solid: readonly [width: number, height: number];
}

const open = { 状态: '开启' };
const sign = { width: 170, height: 38, letter: 22, padding: 18 };
/** The building's foot, seen from the upper left corner of its sign. */
const foot = [sign.width / 2, 5] as const;

/** A building with its name on a sign at its foot. The sign is the button; the area above belongs to it. */
export function building({
  key,
  drawing,
  at: [x, y],
  size = 1,
  solid: [width, height],
}: Building): Element[] {
  const adorned = (behind: boolean): Element[] =>
    (adornments[drawing] ?? []).filter(each => !!each.behind === behind).map(each => adornment(each, size));
  const signWidth = key.length * sign.letter + 2 * sign.padding;
  return [
    part(`区域_${key}`, { left: x - width / 2, top: y - height, width, height }, []),
    part(
      `按钮_${key}`,
      {
        as: 'button',
        left: x,
        top: y,
        width: sign.width,
        height: sign.height,
        pivot: [0.5, foot[1] / sign.height],
        pivotAsAnchor: true,
        pages: { 状态: ['开启', '未开启'], 红点: noneSome },
      },
      [
        ...adorned(true),
        body(drawing, size),
        ...adorned(false),
        row(
          {
            skin: 'plate',
            centre: 'x',
            top: 0,
            height: sign.height,
            padding: [0, sign.padding],
            gap: 6,
            live: true,
          },
          [
            icon('padlock silk', { size: 20, on: { 状态: '未开启' } }),
            text.strongOnTeal('title', key, { size: sign.letter }),
          ],
        ),
        shape('badgeDot', {
          width: 26,
          height: 26,
          left: (sign.width + signWidth) / 2 - 15,
          top: -11,
          on: { 红点: '有' },
        }),
      ],
    ),
  ];
}

/** Only the drawing that shows takes memory: a building is closed for long before it opens, and open ever after. */
function body(drawing: string, size: number): Element {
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

function adornment(
  { drawing, moves, pivot, at: [x, y] = [0, 0], size: own = 1 }: Adornment,
  size: number,
): Element {
  const at = [foot[0] + x * size, foot[1] + y * size] as const;
  return drawn(drawing, { at, size: own * size, moves, pivot, on: open });
}
