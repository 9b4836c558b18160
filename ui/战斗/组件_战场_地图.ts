import { component, loader, noYes, shape } from '#design';
import { shake } from './shake';

/** Reaches beyond the display, so that no edge shows when it shakes. */
const rest = -12;
const beyond = { left: rest, right: rest, top: rest, bottom: rest };

/** Larger than the display and further up: the horizon lies at 310, and what is below the battle is never seen. */
const ground = { left: -58, right: -58, top: -241, bottom: 36 };

/** The ground of a battle. */
export default component({ width: 720, height: 1280, pages: { 压黑: noYes }, transitions: shake() }, [
  loader('icon', { ...ground, fit: 'cover' }),
  shape('dim', { name: 'shade', ...beyond, alpha: 0, when: { 压黑: { 是: { alpha: 0.5 } } } }),
]);
