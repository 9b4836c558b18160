import type { Example } from '../../design/example';
import { showGoods, someGoods } from './goods-data';

export default {
  typical: view => showGoods(view, someGoods),
  fullest: view => showGoods(view, Array(20).fill(someGoods).flat()),
} satisfies Example;
