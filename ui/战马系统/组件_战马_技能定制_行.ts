import { column, component, noYes, row, shape, text, use } from '#design';

/** A skill to choose, with its description. */
export default component({ width: 592, height: 108, skin: 'row', pages: { 选中: noYes } }, [
  row({ left: 14, right: 18, top: 10, bottom: 10, gap: 16 }, [
    use('组件_战马技能item', 'ui://公用0组件/公用_战马技能item', {
      width: 88,
      height: 88,
      untouchable: true,
    }),
    column({ grow: 1, gap: 2 }, [
      text.strong('lb_name', '冲阵', { size: 26 }),
      text('lb_desc', '战马攻击提高15%', { size: 23 }),
    ]),
    shape('tick', { width: 48, height: 48, on: { 选中: '是' } }),
  ]),
]);
