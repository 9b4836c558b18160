import { dialog, list } from '#design';

export default dialog('更换美人', { live: true }, [
  list('list', 'ui://武将/组件_武将布阵_美人替换_行', { height: 820, gap: 10, shrinks: true }),
]);
