import { dialog, list } from '#design';

/** Explains a feature. */
export default dialog('玩法说明', {}, [
  list('list_desc', 'ui://提示/组件_说明_行', { height: 640, gap: 12 }),
]);
