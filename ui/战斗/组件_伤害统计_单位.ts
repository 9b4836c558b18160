import { bar, column, component, either, noYes, part, row, text, use } from '#design';

/** Scales the shared cell down. */
const cell = { width: 88, height: 88, scale: [0.82, 0.82], pivot: [0.5, 0.5] } as const;

/** A fighter's value, and its share of the team's total. */
export default component({ width: 306, height: 98, skin: 'row', pages: { 最佳: noYes } }, [
  row({ padding: [0, 12, 0, 4], gap: 4 }, [
    either({ width: 84, height: 88 }, [
      use('com_hero', 'ui://公用0组件/公用_武将头像框_小', cell),
      use('item_pet', 'ui://公用0组件/公用_道具_all', cell),
    ]),
    column({ grow: 1, gap: 4 }, [
      row({ gap: 4 }, [
        text.strong('lb_name', '关羽', { grow: 1, size: 22 }),
        text.small('lb_percen', '25%', { width: 60, align: 'right', size: 20 }),
      ]),
      bar('bar', '', { height: 16 }),
      text.power('lb_num', '128460', { size: 22 }),
    ]),
  ]),
  part(
    'com_best',
    { skin: 'tag', quality: 'red', width: 50, height: 28, right: 12, bottom: 10, on: { 最佳: '是' } },
    [text.badge('最佳', { centre: 'both' })],
  ),
]);
