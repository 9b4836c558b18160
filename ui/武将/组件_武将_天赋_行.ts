import { column, paragraph } from '#design';
import { candidate, pieceName, rowButton } from '../样板/gear/candidate';
import { talentHue } from './talent-hue';

/** A talent slot. */
export default candidate({
  hue: talentHue,
  canBeOn: false,
  height: 162,
  cell: 'com_skill_icon',
  cellKind: '公用_组件_技能图标',
  cellSize: 88,
  lines: [
    pieceName('lb_name', '勇冠三军'),
    paragraph('lb_desc', '攻击提高5%', { height: 62, size: 23, color: '#D8CFB4' }),
  ],
  buttons: [
    column({ left: 0, right: 0, top: 0, bottom: 0, main: 'centre', gap: 10, live: true }, [
      rowButton('btn_act', '培养', { place: {} }),
      rowButton('btn_change', '更换', { skin: 'secondary', place: {} }),
    ]),
  ],
});
