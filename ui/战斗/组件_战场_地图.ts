import { component, loader, noYes, shape, type TransitionStep } from '#design';

/** Reaches beyond the display, so that no edge shows when it shakes. */
const rest = -12;
const beyond = { left: rest, right: rest, top: rest, bottom: rest };

/** Larger than the display and further up: the horizon lies at 310, and what is below the battle is never seen. */
const ground = { left: -58, right: -58, top: -241, bottom: 36 };

/** From one side to the other, less and less. */
const swings = [7, -6, 4, -3, 1, 0];
const swingTime = 0.04;
const shake = swings.map((y, index): TransitionStep => {
  return { at: index * swingTime, duration: swingTime, ease: 'linear', to: { x: -y / 2, y } };
});

/** The ground of a battle. */
export default component(
  { width: 720, height: 1280, pages: { 压黑: noYes }, transitions: { t0: { steps: shake } } },
  [
    loader('icon', { ...ground, fit: 'cover' }),
    shape('dim', { name: 'shade', ...beyond, alpha: 0, when: { 压黑: { 是: { alpha: 0.5 } } } }),
  ],
);
