import { dialog, list, paragraph, use } from '#design';
import { sceneHeader } from '../样板/scene-header';

/** Bonuses for heroes of the same camp in a team. */
export default dialog('阵营加成', { width: 600, live: true }, [
  sceneHeader({ height: 180, art: { name: 'contest/camp', top: -290, width: 720, height: 760 } }),
  paragraph('阵中同阵营的武将越多，全队所得的加成越高。', { size: 24 }),
  use('com_camp', 'ui://公用0组件/公用_八卦', { self: 'centre' }),
  list('list', 'ui://武将/组件_阵营加成_行', { height: 352, gap: 8 }),
]);
