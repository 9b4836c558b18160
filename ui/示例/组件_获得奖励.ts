/*
 * Reward window with a centred, wrapping list of goods and a hint to continue.
 */
import { list, reward, text } from '#design';

export default reward('恭喜获得', {}, [
  list('list_goods', 'ui://示例/组件_获得奖励_货物', {
    layout: 'wrap',
    align: 'centre',
    width: 510,
    height: 320,
    gap: 10,
    crossGap: 26,
  }),
  text.onTeal('点击任意处继续', { size: 26 }),
]);
