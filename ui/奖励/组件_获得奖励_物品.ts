import { component, noYes, part, shape, text, use } from '#design';
import { arrive } from './arrive';

export default component({ width: 124, height: 148, pages: { 暴击: noYes }, transitions: arrive() }, [
  shape('streak', { name: 'trail', width: 90, height: 120, centre: 'x', top: 60, alpha: 0 }),
  use('com_goods', 'ui://公用0组件/公用_道具_all_name_深', { pivot: [0.5, 0.5], left: 0, top: 0 }),
  part(
    'com_luck',
    { skin: 'tag', quality: 'red', width: 50, height: 28, left: 2, top: -8, on: { 暴击: '是' } },
    [text.badge('暴击', { centre: 'both' })],
  ),
]);
