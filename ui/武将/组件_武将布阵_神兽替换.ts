import { column, dialog, list } from '#design';

export default dialog('更换神兽', { hug: 48 }, [
  column({ live: true }, [list('list', 'ui://武将/组件_武将布阵_神兽替换_行', { height: 600, gap: 10 })]),
]);
