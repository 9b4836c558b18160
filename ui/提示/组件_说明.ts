import { dialog, list, picture } from '#design';
import { litScene } from '../样板/scenes/lit-scene';

/** Explanation of a feature. */
export default dialog('玩法说明', { live: true }, [
  litScene([picture('hall/adviser-calm', { centre: 'x', top: 8, width: 250, height: 317 })]),
  list('list_desc', 'ui://提示/组件_说明_行', { height: 660, gap: 14, shrinks: true }),
]);
