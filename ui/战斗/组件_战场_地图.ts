import { component, loader, noYes, shape, type TransitionStep } from '#design';

/** Larger than the display, which hides the edges while the screen shakes. */
const rest = -12;
const beyond = { left: rest, right: rest, top: rest, bottom: rest };

/** Larger than the display. The offset places the picture's horizon at y = 310. */
const ground = { left: -58, right: -58, top: -241, bottom: 36 };

/** Amplitudes of the shaking, in pixels. */
const swings = [7, -6, 4, -3, 1, 0];
const swingTime = 0.04;
const shake = swings.map((y, index): TransitionStep => {
  return { at: index * swingTime, duration: swingTime, ease: 'linear', to: { x: -y / 2, y } };
});

export default component(
  { width: 720, height: 1280, pages: { 压黑: noYes }, transitions: { t0: { steps: shake } } },
  [
    loader('icon', { ...ground, fit: 'cover' }),
    shape('dim', { name: 'shade', ...beyond, alpha: 0, when: { 压黑: { 是: { alpha: 0.5 } } } }),
  ],
);
