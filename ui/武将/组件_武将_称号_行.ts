/*
 * Row of a title, with its bonus and the usual wear buttons.
 */
import { candidate, pieceLine, pieceName, wearButtons } from '../样板/gear/candidate';

export default candidate({
  hue: 34,
  height: 148,
  lines: [pieceName('lb_name', '百战不殆'), pieceLine('lb_prop', '攻击+120')],
  buttons: wearButtons('btn_put_on', 'btn_put_off'),
});
