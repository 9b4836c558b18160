/*
 * Row of a book that a hero can study. 选中 decides between the two buttons: 否 offers `btn_put_on`,
 * 是 offers `btn_put_off`, so they never show together.
 */
import { paragraph } from '#design';
import { candidate, gain, pieceName, rowButton } from '../样板/gear/candidate';
import { bookHue } from './book-hue';

export default candidate({
  hue: bookHue,
  height: 142,
  lines: [
    pieceName('lb_name', '破阵上卷'),
    paragraph('lb_desc', '研读后，武将造成的伤害提高4%。', { height: 62, size: 23, color: '#D8CFB4' }),
  ],
  buttons: [
    gain(),
    rowButton('btn_put_on', '领悟', { on: { 选中: '否' }, place: { bottom: 16 } }),
    rowButton('btn_put_off', '遗忘', { skin: 'secondary', on: { 选中: '是' } }),
  ],
});
