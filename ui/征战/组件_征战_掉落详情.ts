import { dialog, list } from '#design';
import { sceneHeader } from '../样板/scene-header';

/** Possible loot of each chapter. */
export default dialog('掉落详情', { close: 'btn_back' }, [
  sceneHeader({ height: 180, art: { name: 'hall/storehouse', top: -370, width: 720, height: 680 } }),
  list('list_node', 'ui://征战/组件_征战_掉落详情_章节', { height: 690, gap: 10 }),
]);
