import { use } from '#design';
import { growthPopup } from './growth-popup';

/** Raises the stars of a divine weapon. */
export default growthPopup({
  emblem: use('com_icon', 'ui://公用0组件/公用_神兵图标', { width: 150, height: 150 }),
  costs: ['道具_青龙偃月刀碎片', '道具_玄铁之精'],
  raise: '升星',
  beside: '重置',
});
