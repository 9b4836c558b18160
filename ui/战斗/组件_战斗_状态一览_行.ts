/*
 * Row with the fighter's portrait, the effect's icon, and its name and description; the fighter's
 * name stands at the right.
 */
import { column, component, icon, row, text, use } from '#design';

/**
 * Colours the fighter's name on the page 右, so that both teams can be told apart in one list.
 */
const theirs = '#B02A20';

/** A status effect of a fighter. */
export default component({ width: 572, height: 100, skin: 'row', pages: { 阵容: ['左', '右'] } }, [
  row({ padding: [0, 20, 0, 6], gap: 10 }, [
    use('com_hero', 'ui://公用0组件/公用_武将头像框_小', { scale: [0.82, 0.82], pivot: [0.5, 0.5] }),
    icon('img_buff', '', { size: 44 }),
    column({ grow: 1 }, [
      row({ gap: 12 }, [
        text.strong('lb_name', '灼烧', { grow: 1 }),
        text.small('lb_who', '关羽', {
          width: 130,
          align: 'right',
          when: { 阵容: { 右: { color: theirs } } },
        }),
      ]),
      text.small('lb_desc', '行动前损失生命', { fit: 'shrink' }),
    ]),
  ]),
]);
