import { button, row, text } from '#design';
import { ribbonTop, setback } from '../样板/battles/triumph';
import { defeat } from './defeat';

/** Result screen after a defeat in the expedition. */
export default defeat(
  '远征受挫',
  {
    top: ribbonTop,
    crest: [setback()],
  },
  [
    text.onTeal('武将带伤而归，敌军亦有折损'),
    text.secondOnTeal('可寻灵泉疗伤，或换将再战'),
    button('btn_backEpic', '返回远征', { size: 'big' }),
    row({ width: 560, main: 'between' }, [
      button.second('btn_statistics', '伤害统计', { size: 'middle' }),
      button.second('btn_confirm', '暂离远征', { size: 'middle' }),
    ]),
  ],
);
