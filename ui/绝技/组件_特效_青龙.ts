import { effect } from '../普攻/effect';

/** The arc of a glaive becomes a dragon, which coils up behind the fighter and strikes with the blade. */
export default effect(
  {
    art: 'strike/strike-blade',
    time: 0.22,
    scale: [0.34, 0.72],
    turn: [-215, -4],
    ease: 'quadIn',
    alpha: 0.9,
    next: { time: 0.28, turn: 26, scale: 0.8 },
  },
  {
    art: 'strike/strike-dragon',
    time: 0.22,
    scale: [0.34, 0.74],
    turn: [-220, -50],
    ease: 'quadIn',
    next: { time: 0.26, turn: 26, scale: 0.84 },
  },
);
