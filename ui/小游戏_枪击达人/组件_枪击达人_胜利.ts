/*
 * Fills the shared victory screen with this game's words, an animated hero and four button names.
 */
import { clip } from '#design';
import { smallGameWon } from '../样板/small-game';

export default smallGameWon(
  {
    title: '箭无虚发',
    message: '城墙安然无恙',
    crest: clip('hero', 'figure/孙尚香/idle/2.8', { left: 359, top: 560, width: 2, height: 2 }),
  },
  { exit: '按钮_退出', close: '按钮_关闭', next: '按钮_下一关', again: '按钮_继续' },
);
