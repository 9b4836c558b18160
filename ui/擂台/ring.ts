import { type Element, part, picture, shape, text } from '#design';

/** Height of the arena picture. */
export const ringHeight = 600;
const podiumTop = 428;

/** The arena with a podium. */
export const ring = (onPodium: readonly Element[]): readonly Element[] => [
  part('', { left: 0, right: 0, top: 0, height: ringHeight, overflow: 'hidden', untouchable: true }, [
    picture('ground/arena', { left: -100, top: -164, width: 920, height: 971 }),
    shape('fadeTop', { left: 0, right: 0, top: 0, height: 150 }),
    shape('halo', { centre: 'x', top: 150, width: 620, height: 460, alpha: 0.9 }),
    picture('ground/podium', { centre: 'x', top: podiumTop, width: 662, height: 169 }),
  ]),
  ...onPodium,
  shape('silk', { left: 0, right: 0, top: ringHeight, bottom: 104 }),
  shape('goldLine', { left: 0, right: 0, top: ringHeight - 3, height: 3 }),
];

/** Position of each step, from the first to the third. */
const steps = [
  { x: 360, y: podiumTop + 18 },
  { x: 138, y: podiumTop + 60 },
  { x: 582, y: podiumTop + 80 },
] as const;

/** A picture on a step of the podium. */
export const onStep = (
  place: 0 | 1 | 2,
  icon: string,
  size: readonly [width: number, height: number],
): Element => {
  const { x, y } = steps[place];
  const [width, height] = size;
  return picture(icon, { left: x - width / 2, top: y - height, width, height, untouchable: true });
};

const medals = ['medal1', 'medal2', 'medal3'] as const;

/** A player's figure on a step of the podium, with his name. */
export const playerOnStep = (place: 0 | 1 | 2): Element => {
  const { x, y } = steps[place];
  const scale = place ? 0.86 : 0.9;
  return part(
    `com${place}`,
    { left: x - 104, top: y, width: 208, height: ringHeight - y, untouchable: true },
    [
      // Code adds the figure here. Its feet stand on this point.
      part('pos', { left: 104, top: 0, width: 1, height: 1, scale: [scale, scale] }, []),
      shape('plate', { left: 0, right: 0, bottom: 10, height: 44 }),
      shape(medals[place], { left: 4, bottom: 12, width: 32, height: 40 }),
      text.strongOnTeal('lb_name', '拔山客', {
        left: 40,
        right: 10,
        bottom: 10,
        height: 44,
        valign: 'middle',
        align: 'centre',
        size: 24,
      }),
    ],
  );
};
