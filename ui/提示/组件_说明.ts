import { dialog, list } from '#design';

/** Explains a feature. */
export default dialog('玩法说明', { live: true }, [
  list('list_desc', 'ui://提示/组件_说明_行', { height: 760, gap: 14, shrinks: true }),
]);
