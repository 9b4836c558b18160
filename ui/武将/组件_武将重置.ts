import { button, dialog, list, paragraph, row } from '#design';

/** What comes back from a hero who begins anew. */
export default dialog('武将重置', { width: 600 }, [
  paragraph('等级与阶级归零，以下资源全部返还。', { size: 24 }),
  list('list', 'ui://公用0组件/公用_道具_all_name', {
    height: 150,
    layout: 'row',
    align: 'centre',
    gap: 16,
    self: 'stretch',
  }),
  row({ main: 'between' }, [
    button.second('btn_no', '取消', { size: 'middle', width: 252 }),
    button('btn_yes', '重置', { size: 'middle', width: 252 }),
  ]),
]);
