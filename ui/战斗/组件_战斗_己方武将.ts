/*
 * Stacks portrait, HP bar and name; the page 阵亡 turns the portrait grey.
 */
import { component, noYes, picture, shape, text } from '#design';

/**
 * Width and portrait height in one. The track follows at 98 + 6 = 104, and the bar lies 2 pixels
 * inside it, anchored at its left end.
 */
const side = 98;

/** A hero of the player's team with his remaining HP. */
export default component({ width: side, height: 156, pages: { 阵亡: noYes } }, [
  shape('portraitFrame', { left: 0, right: 0, top: 0, height: side, quality: 'orange' }),
  picture('img_head', '', {
    left: 6,
    right: 6,
    top: 6,
    height: side - 12,
    when: { 阵亡: { 是: { grayed: true } } },
  }),
  shape('lifeTrack', { left: 2, right: 2, top: side + 6, height: 14 }),
  text.onTeal('lb_name', '', { left: 0, right: 0, bottom: 0, height: 30, align: 'centre', size: 20 }),
  shape('lifeOurs', { name: 'bar', left: 4, right: 4, top: side + 8, height: 10, pivot: [0, 0.5] }),
]);
