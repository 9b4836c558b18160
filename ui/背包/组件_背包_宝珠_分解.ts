import { button, check, dialog, type Element, list, row, stack, text } from '#design';
import { inset } from '../公用0组件/cell';

/** A filter for the beads to dismantle. */
const choice = (title: string, name: string): Element =>
  row({ height: 92, gap: 8 }, [
    text.strong(title, { width: 60 }),
    list(name, 'ui://背包/组件_背包_宝珠_分解_选项', {
      grow: 1,
      height: 92,
      layout: 'row',
      gap: 2,
      selection: 'multiple',
    }),
  ]);

/** Dialog for dismantling many beads, with a preview. */
export default dialog('分解宝珠', { gap: 14 }, [
  choice('种类', 'list_type'),
  choice('品阶', 'list_order'),
  row({ height: 44 }, [
    text.strong('lb_count', '将分解12颗宝珠', { grow: 1 }),
    check('btn_keep', '保留极品'),
  ]),
  stack({ height: 444, skin: 'well' }, [
    list('list', 'ui://公用0组件/公用_道具宝珠', {
      ...inset(8),
      layout: 'wrap',
      gap: 7,
      crossGap: 8,
      padding: [4, 0, 4, 4],
    }),
  ]),
  button('btn_ok', '分解', { size: 'middle', self: 'centre' }),
]);
