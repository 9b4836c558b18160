/*
 * Window of a lost mini-game with a zombie as its crest and buttons to leave or retry.
 */
import { picture } from '#design';
import { smallGameLost } from '../样板/small-game';

export default smallGameLost(
  {
    title: '身陷重围',
    message: '先取兵器，再破尸群',
    crest: picture('field-map/shambler-1', { left: 212, top: 190, width: 318, height: 410 }),
  },
  { exit: 'btn_exit', again: 'btn_again' },
);
