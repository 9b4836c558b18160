import { component, noYes, shape, text, use } from '#design';
import { campSeal } from '../公用0组件/camp-seal';

const size = 88;
const isCamp = { 羁绊: '阵营' };

/** A bond's condition: any hero of a camp, or a certain hero. It is highlighted when it is met. */
export default component({ width: size, height: 118, pages: { 羁绊: ['阵营', '武将'], 绑定: noYes } }, [
  shape('slot', { left: 0, top: 0, width: size, height: size, on: isCamp }),
  campSeal(60, { left: 14, top: 14, on: isCamp }),
  use('com_hero', 'ui://公用0组件/公用_武将头像框_小', {
    left: 0,
    top: 0,
    width: size,
    height: size,
    on: { 羁绊: '武将' },
  }),
  shape('chosen', { left: 0, top: 0, width: size, height: size, on: { 绑定: '是' } }),
  text.value('lb_star', '6星', { left: 0, right: 0, top: size, height: 30, align: 'centre', size: 22 }),
]);
