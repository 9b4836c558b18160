/*
 * Window of a won mini-game with an animated hero as its crest and four buttons.
 */
import { clip } from '#design';
import { smallGameWon } from '../样板/small-game';

export default smallGameWon(
  {
    title: '突围成功',
    message: '桥头已过，前路更险',
    crest: clip('hero', 'figure/黄忠/idle/2.8', { left: 359, top: 560, width: 2, height: 2 }),
  },
  { exit: 'btn_exit', close: 'btn_close_2', next: 'btn_next', again: 'btn_continue' },
);
