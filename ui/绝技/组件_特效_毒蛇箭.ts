import { effect } from '../普攻/effect';

/** Winds while it flies. */
export default effect({
  art: 'strike/venom-serpent',
  time: 0.12,
  scale: [0.46, 0.5],
  turn: [-5, 5],
  ease: 'sineInOut',
  stays: true,
});
