/*
 * Draws a hero's portrait that takes no touches itself, with a frame when chosen.
 */
import { component, noYes, shape, use } from '#design';
import { inset } from '../公用0组件/cell';

export default component({ width: 104, height: 104, pages: { 选中: noYes } }, [
  shape('chosen', { ...inset(0), on: { 选中: '是' } }),
  use('com', 'ui://公用0组件/公用_武将头像框', { ...inset(0), untouchable: true }),
]);
