import { component, noYes, part, row, text } from '#design';
import { campSeal } from '../公用0组件/camp-seal';

/** A hero on the field. Code adds his figure to `com_hero`, with the feet on that point. */
export default component({ width: 180, height: 240, pages: { 名牌: noYes } }, [
  part('com_hero', { left: 90, top: 200, width: 1, height: 1 }, []),
  row(
    {
      skin: 'plate',
      centre: 'x',
      top: 225,
      height: 34,
      gap: 6,
      padding: [0, 10, 0, 5],
      live: true,
      on: { 名牌: '是' },
    },
    [
      campSeal(26, {}),
      text.strongOnTeal('lb_name', '项羽', { size: 22 }),
      text.value('lb_lv', '1', { size: 22 }),
    ],
  ),
]);
