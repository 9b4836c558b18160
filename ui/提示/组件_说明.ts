import { column, dialog, list } from '#design';

/** Explains a feature. */
export default dialog('玩法说明', { hug: 48 }, [
  column({ live: true }, [list('list_desc', 'ui://提示/组件_说明_行', { height: 640, gap: 14 })]),
]);
