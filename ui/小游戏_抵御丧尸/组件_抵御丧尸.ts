/*
 * Builds the battlefield for the shared smallGame frame: ground, pines and walls lie behind the
 * game, and a hidden control stick lies above it. The stick takes no touches itself, and its knob
 * starts in the centre, at 58 + 64 / 2 = 90 of 180.
 */
import { part, picture, shape } from '#design';
import { smallGame } from '../样板/small-game';

/**
 * Two tiles cover the height without a gap, as the second starts at -30 + 1024 = 994.
 */
const tile = { left: -152, width: 1024, height: 1024 };
/**
 * Empty parts of one pixel serve only as named positions at the left and right edges.
 */
const marker = { width: 1, height: 1 };

/** A section of the wall. `x` is its centre. */
const wall = (x: number, place: { top: number } | { bottom: number }) =>
  picture('field-map/wall', { left: x - 132, width: 264, height: 140, ...place });
/**
 * Centres are 258 apart and sections 264 wide, so neighbours overlap by 6 and leave no seam.
 */
const wallAcross = (place: { top: number } | { bottom: number }) =>
  [-28, 230, 488, 746].map(x => wall(x, place));

/** Game field between two walls. Zombies come from both sides. */
export default smallGame({
  name: '抵御丧尸',
  hint: '拖动手指走位，英雄自动放箭',
  hand: 'around',
  goal: '尸王将至',
  background: [
    part('n0', { left: 0, right: 0, top: 0, bottom: 0 }, [
      picture('field-map/arena-ground', { ...tile, top: -30 }),
      picture('field-map/arena-ground', { ...tile, top: 994 }),
      picture('field-map/pine', { left: 24, top: 62, width: 130, height: 190 }),
      picture('field-map/pine', { left: 560, top: 50, width: 130, height: 190 }),
      ...wallAcross({ top: 172 }),
      ...wallAcross({ bottom: 26 }),
    ]),
    part('left_top', { ...marker, left: 0, top: 320 }, []),
    part('left_bottom', { ...marker, left: 0, bottom: 300 }, []),
    part('right_top', { ...marker, right: 0, top: 320 }, []),
    part('right_bottom', { ...marker, right: 0, bottom: 300 }, []),
  ],
  over: [
    part('stick', { left: 0, top: 0, width: 180, height: 180, alpha: 0.7, hidden: true, untouchable: true }, [
      shape('ripple', { left: 0, top: 0, width: 180, height: 180 }),
      shape('knob', { name: 'knob', left: 58, top: 58, width: 64, height: 64 }),
    ]),
  ],
});
