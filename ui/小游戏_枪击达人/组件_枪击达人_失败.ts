/*
 * Fills the shared defeat screen with the words, picture and button names of the crossbow game.
 */
import { picture } from '#design';
import { smallGameLost } from '../样板/small-game';

export default smallGameLost(
  {
    title: '城墙失守',
    message: '先射近处，箭靶可换来三连弩',
    crest: picture('field-map/shambler-3', { left: 182, top: 190, width: 380, height: 410 }),
  },
  { exit: '按钮_退出', again: '按钮_重新挑战' },
);
