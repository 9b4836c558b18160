/*
 * Fills the field slot with a sample hero; the name plate needs 名牌 at 是.
 */
import type { Example } from '#design/example';

export default {
  typical: hero => {
    hero.setSelectedPage('名牌', '是');
    hero.tm('lb_name').text = '项羽';
    hero.tm('lb_lv').text = '112';
    hero.tm('com_type').setSelectedPage('阵容', '神');
  },
} satisfies Example;
