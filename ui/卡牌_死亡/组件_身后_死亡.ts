import { effect } from '../普攻/effect';

/** Death of a fighter, behind him: a burst of ink and pieces of armour. */
export default effect(
  {
    art: 'strike/death-ink',
    y: -66,
    time: 0.07,
    scale: [0.2, 0.62],
    ease: 'cubicOut',
    next: { time: 0.5, scale: 0.7 },
  },
  {
    art: 'strike/death-plates',
    y: -40,
    time: 0.28,
    scale: [0.25, 0.68],
    ease: 'cubicOut',
    next: { time: 0.34, offset: [0, 70], scale: 0.72 },
  },
);
