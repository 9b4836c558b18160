import { column, component, icon, row, text, use } from '#design';

/** One thing that somebody is under the influence of. */
export default component({ width: 572, height: 100, skin: 'row', pages: { 阵容: ['左', '右'] } }, [
  row({ padding: [0, 16], gap: 14 }, [
    use('com_hero', 'ui://公用0组件/公用_武将头像框', { width: 76, height: 76 }),
    icon('img_buff', '状态_灼烧_红', { size: 44 }),
    column({ grow: 1 }, [
      text.strong('lb_name', '灼烧'),
      text.small('lb_desc', '行动前损失生命', { fit: 'shrink' }),
    ]),
  ]),
]);
