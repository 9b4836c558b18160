/*
 * Builds the field of the crossbow game for the shared smallGame frame, with a wall of four
 * overlapping sections near the bottom. Above it lies a hidden combo counter that lets touches
 * through to the game.
 */
import { part, picture, type TransitionStep, text } from '#design';
import { smallGame } from '../样板/small-game';

/**
 * The counter shrinks from 1.5 to 1 around its centre, thanks to the title's pivot.
 */
const pop: TransitionStep = {
  child: 'title',
  at: 0,
  duration: 0.22,
  ease: 'backOut',
  from: { scale: 1.5 },
  to: { scale: 1 },
};

/** Game field with a wall and a crossbow on it. */
export default smallGame({
  name: '神射守城',
  hint: '点哪射哪，别让尸兵越过城墙',
  hand: 'taps',
  lives: 3,
  goal: '坚守待援',
  background: [
    picture('scene', 'field/tomb', { left: -16, right: -16, top: -16, bottom: -16, fit: 'cover' }),
    ...[-28, 230, 488, 746].map(x =>
      picture('field-map/wall', { left: x - 132, bottom: 84, width: 264, height: 140 }),
    ),
  ],
  over: [
    part(
      'combo',
      {
        left: 0,
        right: 0,
        top: 130,
        height: 80,
        hidden: true,
        untouchable: true,
        transitions: { pop: { steps: [pop] } },
      },
      [text.number('title', '连中 12', { centre: 'both', pivot: [0.5, 0.5], size: 56 })],
    ),
  ],
});
