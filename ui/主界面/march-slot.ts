import { type Element, part, row, text } from '#design';

/** Position of each fighter's feet. Fighters 1 and 2 are in front. */
const feet = [
  [316, 438],
  [260, 488],
  [198, 438],
  [138, 488],
  [78, 440],
] as const;

/** Lowest edge of the buttons above the team. Speech bubbles stay below it. */
const buttonsBottom = 265;

/** x at which enemies stop, in front of the team. */
const front = 400;

/** Position of a fighter: `L` for the player's team, `R` for the enemy. */
export function slot(side: 'L' | 'R', place: number): Element {
  const [x, top] = feet[place - 1];
  const bubbleTop = Math.max(-188, buttonsBottom - top);
  return part(`pos${side}${place}`, { left: side === 'L' ? x : front, top, width: 1, height: 1 }, [
    part('pos', { left: 0, top: 0, width: 1, height: 1, scale: [0.8, 0.8] }, []),
    part('di', { left: -60, top: -20, width: 120, height: 40 }, []),
    part('popo', { left: -26, top: bubbleTop, width: 200, height: 48, pages: { 泡泡: ['无', '有'] } }, [
      row({ left: 0, top: 0, height: 48, skin: 'bubbleAbove', padding: [0, 16], on: { 泡泡: '有' } }, [
        text.strong('lb_tips', '敌军来了，列阵！', { size: 22 }),
      ]),
    ]),
  ]);
}
