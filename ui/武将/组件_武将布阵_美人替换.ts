import { column, dialog, list } from '#design';

export default dialog('更换美人', { hug: 48 }, [
  column({ live: true }, [list('list', 'ui://武将/组件_武将布阵_美人替换_行', { height: 600, gap: 10 })]),
]);
