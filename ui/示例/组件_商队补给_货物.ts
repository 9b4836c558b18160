/*
 * Goods cell with a dark name colour for each quality.
 */
import { goods } from './goods';

export default goods({
  green: '#2A6A4C',
  blue: '#1F5C90',
  purple: '#6E3C98',
  orange: '#A8540F',
  red: '#B02A20',
});
