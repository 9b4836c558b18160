import { component, noYes, shape } from '#design';
import { inset } from '../公用0组件/cell';

/** A pip in the row of hero ranks. */
export default component({ width: 40, height: 40, pages: { 选中: noYes } }, [
  shape('pipOff', { ...inset(0), when: { 选中: { 是: { skin: 'pip' } } } }),
]);
