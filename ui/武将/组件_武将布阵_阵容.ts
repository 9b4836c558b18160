/*
 * Draws a tab in two looks picked by 选中. The chosen look has a taller background, and its label
 * moves up from 31 to 20 to match.
 */
import { component, noYes, shape, text } from '#design';

const chosen = { on: { 选中: '是' } };

/** Tab of a team. */
export default component({ width: 184, height: 104, pages: { 选中: noYes } }, [
  shape('tabOff', { left: 0, right: 0, top: 14, height: 74, on: { 选中: '否' } }),
  shape('tabOn', { left: -3, right: -3, top: -8, height: 96, ...chosen }),
  text.tabOff('lb_name', '', {
    left: 10,
    right: 10,
    top: 31,
    height: 40,
    align: 'centre',
    when: { 选中: { 是: { style: 'tabOn', y: 20 } } },
  }),
]);
