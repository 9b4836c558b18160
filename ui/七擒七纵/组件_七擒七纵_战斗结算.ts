import { button, noYes, row, text } from '#design';
import { ribbonTop, triumph } from '../样板/battles/triumph';
import { victory, winnings } from '../样板/battles/victory';

/** Result of the attack on the boss. */
export default victory(
  '鸣金收兵',
  {
    pages: { 显示伤害: noYes },
    crest: [triumph()],
    ribbonTop,
  },
  [
    row({ height: 60, skin: 'pill', padding: [0, 34], on: { 显示伤害: '是' } }, [
      text.value('lb_damage', '总伤害:12864000', { size: 32 }),
    ]),
    winnings(),
    text.secondOnTeal('text_timeTips', '{s=5}秒后关闭'),
    row({ width: 560, main: 'centre', gap: 24, live: true }, [
      button.second('btn_statistics', '伤害统计', { size: 'middle' }),
      button('btn_confirm', '确定', { size: 'middle' }),
    ]),
  ],
);
