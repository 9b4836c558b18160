import { effect } from '../普攻/effect';

/** An arrow like a snake, which winds as it flies. */
export default effect({
  art: 'strike/venom-serpent',
  time: 0.12,
  scale: [0.46, 0.5],
  turn: [-5, 5],
  ease: 'sineInOut',
  stays: true,
});
