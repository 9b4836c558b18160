import { button, row, text } from '#design';
import { skyline, victory, winnings } from '../样板/battles/victory';

/** Result screen after a mine has been conquered. */
export default victory(
  '夺矿告捷',
  { crest: skyline('field-map/mine-4', { left: 160, top: 66, width: 400, height: 300, fit: 'contain' }) },
  [
    row({ height: 52, skin: 'pill', padding: [0, 30] }, [
      text.value('lb_mine', '已占领珊瑚矿脉', { size: 30 }),
    ]),
    winnings(),
    row({ width: 560, main: 'between' }, [
      button.second('btn_statistics', '伤害统计', { size: 'middle' }),
      button('btn_confirm', '确定', { size: 'middle' }),
    ]),
  ],
);
