import { dialog, list, paragraph, stack } from '#design';
import { inside } from '../公用0组件/cell';

/** What each level of sublimation has given in all. */
export default dialog('升华预览', { width: 660 }, [
  paragraph('升华每达到一级，所属阵营的武将共得以下加成：', { align: 'centre', size: 24 }),
  stack({ height: 700, skin: 'well' }, [
    list('list', 'ui://祭神/组件_祭神_升华预览_行', { ...inside(0), gap: 8, padding: [12, 12, 12, 12] }),
  ]),
]);
