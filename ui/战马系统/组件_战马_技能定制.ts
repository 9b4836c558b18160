import { button, dialog, list } from '#design';
import { sceneHeader } from '../样板/scene-header';

/** Choice of a skill. */
export default dialog('神驹百炼', { live: true, width: 660, pages: { 状态: ['选择', '预览'] } }, [
  sceneHeader({ height: 160, art: { name: 'company/racecourse', top: -232, width: 720, height: 760 } }),
  list('list', 'ui://战马系统/组件_战马_技能定制_行', { height: 700, gap: 8, shrinks: true }),
  button('按钮_确定', '选择此技能', { size: 'middle', self: 'centre', width: 300, on: { 状态: '选择' } }),
]);
