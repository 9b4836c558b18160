/*
 * Fills the shared defeat screen with this game's words and picture, and names its two buttons.
 */
import { picture } from '#design';
import { smallGameLost } from '../样板/small-game';

export default smallGameLost(
  {
    title: '寡不敌众',
    message: '边走边打，拾起尸兵留下的宝物',
    crest: picture('field-map/shambler-2', { left: 212, top: 190, width: 318, height: 410 }),
  },
  { exit: '按钮_退出', again: '按钮_重新挑战' },
);
