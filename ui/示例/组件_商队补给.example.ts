import type { Example } from '../../design/example';
import { showGoods, someGoods } from './goods-data';

export default {
  typical: dialog => {
    showGoods(dialog, someGoods);
    dialog.tm('toggle_ticket').setSelectedPage('button', 'down');
  },
  fullest: dialog => {
    showGoods(dialog, [...someGoods, ...someGoods]);
    dialog.tm('text_count').text = '999';
    dialog.tm('text_owned').text = '持有 12,345,678';
    dialog.tm('text_price').text = '1,234,567';
  },
} satisfies Example;
