import { row, use } from '#design';
import { entry, heading } from './entry';

/** Five heroes who fight well together. */
export default entry({ unfold: 'btn_unfold', fold: '按钮_空' }, heading(), [
  row(
    { main: 'between' },
    [1, 2, 3, 4, 5].map(place => use(`icon_${place}`, 'ui://公用0组件/公用_武将卡牌_小')),
  ),
]);
