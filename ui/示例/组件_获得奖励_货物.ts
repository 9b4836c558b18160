/*
 * Builds the goods row with one colour for each of five qualities.
 */
import { goods } from './goods';

export default goods({
  green: '#6FD08F',
  blue: '#5FB8F0',
  purple: '#C47CFF',
  orange: '#FF9A3C',
  red: '#FF5F4A',
});
