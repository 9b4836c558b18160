import { paragraph } from '#design';
import { candidate, pieceName } from '../穿戴/candidate';
import { bookHue } from './book-hue';

/** An art with what it does. */
export default candidate({
  hue: bookHue,
  canBeOn: false,
  height: 136,
  cell: 'com_skill_icon',
  cellKind: '公用_组件_技能图标',
  cellSize: 88,
  keysWidth: 8,
  lines: [
    pieceName('lb_name', '破阵上卷'),
    paragraph('lb_desc', '造成的伤害提高4%', { height: 62, size: 23, color: '#D8CFB4' }),
  ],
  keys: [],
});
