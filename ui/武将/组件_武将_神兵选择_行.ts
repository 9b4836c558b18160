/*
 * Row of a weapon to choose; `wearButtons` returns the whole list of buttons for the two names.
 */
import { candidate, pieceLine, pieceName, wearButtons } from '../样板/gear/candidate';
import { weaponHue } from './weapon-hue';

export default candidate({
  hue: weaponHue,
  height: 142,
  lines: [pieceName('lb_name', '青龙偃月刀'), pieceLine('lb_desc', '攻击提高18%')],
  buttons: wearButtons('btn_put_on', 'btn_put_off'),
});
