import { button, column, dialog, list, paragraph, row } from '#design';

/** Confirmation for resetting a hero, with the returned materials. */
export default dialog('武将重置', { width: 620, live: true }, [
  paragraph('等级与阶级归零，以下资源全部返还。', { align: 'centre', size: 26 }),
  column({ skin: 'well', live: true }, [
    list('list', 'ui://公用0组件/公用_道具_all_name', {
      height: 340,
      layout: 'wrap',
      align: 'centre',
      gap: 20,
      crossGap: 12,
      padding: [16, 8, 14, 8],
      shrinks: true,
    }),
  ]),
  row({ main: 'between' }, [
    button.second('btn_no', '取消', { size: 'middle', width: 260 }),
    button('btn_yes', '重置', { size: 'middle', width: 260 }),
  ]),
]);
