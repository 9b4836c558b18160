/*
 * Draws a skill's icon with its name below; the icon itself takes no touches.
 */
import { component, text, use } from '#design';

export default component({ width: 130, height: 126 }, [
  use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', { centre: 'x', top: 0, untouchable: true }),
  text.name('lb_name', '银枪破阵', { left: 0, right: 0, top: 94, height: 30, align: 'centre', size: 22 }),
]);
