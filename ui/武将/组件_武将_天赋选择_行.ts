/*
 * Row of a talent to choose from. `btn_choose` shows only while 选中 is 否, and the chosen row gets
 * no button to undo the choice.
 */
import { paragraph } from '#design';
import { candidate, gain, pieceName, rowButton } from '../样板/gear/candidate';
import { talentHue } from './talent-hue';

export default candidate({
  hue: talentHue,
  height: 142,
  cell: 'com_skill_icon',
  cellKind: '公用_组件_技能图标',
  cellSize: 88,
  lines: [
    pieceName('lb_name', '勇冠三军'),
    paragraph('lb_desc', '攻击提高5%', { height: 62, size: 23, color: '#D8CFB4' }),
  ],
  buttons: [gain(), rowButton('btn_choose', '选择', { on: { 选中: '否' }, place: { bottom: 16 } })],
});
