/*
 * Builds a gate of two mirrored leaves that slide in from the sides and out again. Closing also
 * starts the separate patience transition, which brings up the waiting text only if the gate stays
 * shut for a while. Opening hides that text at once and runs the same slides backwards.
 */
import { component, picture, type TransitionStep, text } from '#design';

const leafWidth = 360;

/**
 * Both leaves use one picture; a horizontal scale of -1 mirrors the right one. The pivot in the
 * middle makes it flip in place instead of out of its half.
 */
const leaf = (name: string, side: 'left' | 'right') =>
  picture(name, 'gate/leaf', {
    [side]: 0,
    top: 0,
    bottom: 0,
    width: leafWidth,
    fit: 'cover',
    pivot: [0.5, 0.5],
    scale: [side === 'left' ? 1 : -1, 1],
  });

/**
 * Positions are left edges: on the 720 wide screen the right leaf rests at 360 and waits outside
 * at 720, while the left one goes between 0 and -360.
 */
const move = (child: string, from: number, to: number): TransitionStep => ({
  child,
  at: 0,
  duration: 0.35,
  ease: 'cubicIn',
  from: { x: from },
  to: { x: to },
});

/** Loading screen: a gate closes, and opens when the next scene is ready. */
export default component(
  {
    width: 2 * leafWidth,
    height: 1280,
    transitions: {
      close: {
        steps: [
          { at: 0, to: {}, transition: 'patience' },
          move('left', -leafWidth, 0),
          move('right', 2 * leafWidth, leafWidth),
        ],
      },
      patience: {
        steps: [
          { child: 'words', at: 0, to: { alpha: 0 } },
          { child: 'words', at: 1.5, duration: 0.3, to: { alpha: 1 } },
        ],
      },
      open: {
        steps: [
          { child: 'words', at: 0, to: { alpha: 0 } },
          move('left', 0, -leafWidth),
          move('right', leafWidth, 2 * leafWidth),
        ],
      },
    },
  },
  [
    leaf('left', 'left'),
    leaf('right', 'right'),
    text.name('words', '大军开拔，请稍候…', { centre: 'x', bottom: 200 }),
  ],
);
