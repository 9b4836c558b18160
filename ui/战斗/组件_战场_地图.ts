import { component, loader, noYes, shape } from '#design';
import { shake } from './shake';

/** Reaches beyond the display, so that no edge shows when it shakes. */
const rest = -12;
const beyond = { left: rest, right: rest, top: rest, bottom: rest };

/** The ground of a battle. */
export default component(
  { width: 720, height: 1280, pages: { 压黑: noYes }, transitions: shake('icon', rest) },
  [
    loader('icon', { ...beyond, fit: 'cover' }),
    shape('dim', { name: 'shade', ...beyond, alpha: 0, when: { 压黑: { 是: { alpha: 0.5 } } } }),
  ],
);
