/*
 * Switches the button to two sample states: the typical one has a countdown, the fullest also the
 * red dot and turning rays.
 */
import type { Example } from '#design/example';

export default {
  typical: button => button.setSelectedPage('倒计时', '有'),
  fullest(button) {
    button.tm('lb_buy_limit').text = '00:12:28结束';
    for (const controller of ['倒计时', '红点']) button.setSelectedPage(controller, '有');
    button.setSelectedPage('特效', '1');
  },
} satisfies Example;
