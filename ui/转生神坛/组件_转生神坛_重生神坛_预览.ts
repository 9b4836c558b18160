import { column, dialog, list } from '#design';

/** Dialog with the whole refund for a reset. */
export default dialog('重生返还', { width: 660, live: true }, [
  column({ skin: 'well', live: true }, [
    list('list', 'ui://转生神坛/组件_转生神坛_预览项', {
      height: 330,
      layout: 'wrap',
      align: 'centre',
      gap: 16,
      crossGap: 14,
      padding: [18, 14, 14, 14],
      shrinks: true,
    }),
  ]),
]);
