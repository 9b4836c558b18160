import { type Element, part, row, text } from '#design';

/** Where the feet of the own fighters are, by their places in the team: 1 and 2 run in front. */
const feet = [
  [316, 438],
  [260, 488],
  [198, 438],
  [138, 488],
  [78, 440],
] as const;

/** Where the campaign's keys end above the team, at most: nobody could read what is said behind them. */
const buttonsBottom = 265;

/** Enemies are met here, before the whole team. */
const front = 400;

/** A place in the march: of the own team on the left, or of the enemy who comes towards it. */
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
