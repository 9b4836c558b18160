/*
 * Fills the cell with sample goods; the number needs both its text and page 是 of 数量显示.
 */
import type { Example } from '../../design/example';

export default {
  typical: cell => {
    cell.tm('icon').icon = '道具_虎符';
    cell.tm('lb_num').text = '5万';
    cell.setSelectedPage('数量显示', '是');
    cell.setSelectedPage('品质', '红');
  },
} satisfies Example;
