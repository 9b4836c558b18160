import { paragraph, row, text } from '#design';
import { candidate, pieceName } from '../样板/gear/candidate';
import { fateHue } from './fate-sky';

/** A level of the skill, with the total star level that it requires. */
export default candidate({
  hue: fateHue,
  canBeOn: false,
  height: 124,
  cell: 'com_skill_icon',
  cellKind: '公用_组件_技能图标',
  cellSize: 88,
  lines: [
    pieceName('lb_name', '星命觉醒'),
    paragraph('lb_desc', '造成的伤害提高10%', { height: 34, size: 23, color: '#D8CFB4' }),
  ],
  buttons: [
    row({ left: 0, right: 0, top: 0, bottom: 0, main: 'centre' }, [
      text.value('lb_total', '星命4级', { size: 26 }),
    ]),
  ],
});
