import { column, list, row, text, use } from '#design';
import { threaded } from '../穿戴/cost';
import { velvet } from '../穿戴/velvet';
import { talentHue } from './talent-hue';

/** The stars of a hero's fate, and the skill that comes with them. */
export default velvet('星命觉醒', { live: true, hue: talentHue }, [
  row({ height: 128, gap: 20 }, [
    use('com_skill_icon', 'ui://公用0组件/公用_组件_技能图标', { width: 88, height: 88 }),
    column({ grow: 1, gap: 4 }, [
      text.value('lb_skill', '星命觉醒', { size: 30 }),
      text.onTeal('lb_skill_desc', '造成的伤害提高10%', {
        self: 'stretch',
        height: 34,
        fit: 'shrink',
        size: 25,
      }),
      text.secondOnTeal('lb_next', '星命总等级达到4时领悟', { size: 23 }),
    ]),
  ]),
  threaded('星命'),
  list('list', 'ui://武将/组件_武将_觉醒_行', { height: 560, gap: 12, padding: [4, 0, 4, 0], shrinks: true }),
]);
