/*
 * Lays out the dialog for changing the 美人: scene art above a single list of rows.
 */
import { dialog, list } from '#design';
import { sceneHeader } from '../样板/scene-header';

export default dialog('更换美人', { live: true }, [
  sceneHeader({ height: 160, art: { name: 'altar/garden', top: -258, width: 720, height: 760 } }),
  list('list', 'ui://武将/组件_武将布阵_美人替换_行', { height: 820, gap: 10, shrinks: true }),
]);
