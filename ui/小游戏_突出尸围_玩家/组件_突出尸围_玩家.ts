/*
 * Draws the player in two forms, of which the controller 形态 shows one, with a shield that 护盾 adds
 * independently. The run and shoot steps address both clips, so a change of form needs no other
 * transition.
 */
import { clip, component, noYes, picture, type TransitionStep } from '#design';

/**
 * The point is centred at 69 + 1 = 70 of 140 and has its pivot at the bottom, so the figure
 * shrinks towards its feet.
 */
const feet = { left: 69, top: 138, width: 2, height: 2, pivot: [0.5, 1] } as const;

/** A small jump with each step. */
const run: TransitionStep[] = ['1', '2'].flatMap(child => [
  { child, at: 0, duration: 0.13, ease: 'quadOut', from: { y: 138 }, to: { y: 129 } },
  { child, at: 0.13, duration: 0.13, ease: 'quadIn', to: { y: 138 } },
]);

/**
 * Squeezes the figure to 94% for a moment and lets it spring back, 0.14 seconds in all.
 */
const shoot: TransitionStep[] = ['1', '2'].flatMap(child => [
  { child, at: 0, duration: 0.05, to: { scale: 0.94 } },
  { child, at: 0.05, duration: 0.09, ease: 'backOut', to: { scale: 1 } },
]);

/** The player blinks while he is invulnerable after a hit. */
const hurt: TransitionStep[] = [0, 1, 2, 3, 4].flatMap(blink => [
  { at: 0.24 * blink, duration: 0.1, to: { alpha: 0.3 } },
  { at: 0.24 * blink + 0.12, duration: 0.1, to: { alpha: 1 } },
]);

/** The player's figure, seen from behind, in two forms. */
export default component(
  {
    width: 140,
    height: 140,
    pages: { 形态: ['1', '2'], 护盾: noYes },
    transitions: { run: { auto: -1, steps: run }, shoot: { steps: shoot }, hurt: { steps: hurt } },
  },
  [
    clip('1', 'figure/黄忠_背/idle/1.1', { ...feet, on: { 形态: '1' } }),
    clip('2', 'figure/孙尚香_背/idle/1.1', { ...feet, on: { 形态: '2' } }),
    picture('fx/shield', { left: -10, top: -34, width: 160, height: 190, alpha: 0.75, on: { 护盾: '是' } }),
  ],
);
