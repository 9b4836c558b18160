import { component, shape, text, use } from '#design';
import { inset } from '../公用0组件/cell';
import { bookHue } from './book-hue';

/** A skill with its description. */
export default component({ width: 303, height: 226, hue: bookHue }, [
  shape('glass', inset(0)),
  shape('halo', { centre: 'x', top: -24, width: 200, height: 170, alpha: 0.5 }),
  use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', {
    centre: 'x',
    top: 14,
    width: 96,
    height: 96,
  }),
  text.strongOnTeal('lb_name', '破阵上卷', {
    left: 10,
    right: 10,
    top: 114,
    height: 36,
    align: 'centre',
    fit: 'shrink',
    size: 27,
  }),
  text.onTeal('lb_desc', '造成的伤害提高4%', {
    left: 12,
    right: 12,
    top: 150,
    height: 68,
    align: 'centre',
    fit: 'wrap',
    size: 22,
    color: '#D8CFB4',
  }),
]);
