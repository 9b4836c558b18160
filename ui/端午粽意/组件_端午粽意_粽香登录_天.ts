/*
 * One day of the login page, whose size and middle match those the page states for it.
 */
import { picture } from '#design';
import { loginDay } from '../样板/festivals/login';

export default loginDay({
  behind: [picture('feast/hold-leaf', { left: 0, top: 0, width: 152, height: 190 })],
  width: 152,
  height: 190,
  middle: [76, 129],
});
