/*
 * Lays out the dialog for changing the 神兽: scene art above a single list of rows.
 */
import { dialog, list } from '#design';
import { sceneHeader } from '../样板/scene-header';

export default dialog('更换神兽', { live: true }, [
  sceneHeader({ height: 160, art: { name: 'altar/beast', top: -390, width: 620, height: 654 } }),
  list('list', 'ui://武将/组件_武将布阵_神兽替换_行', { height: 820, gap: 10, shrinks: true }),
]);
