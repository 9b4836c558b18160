import { dialog, list, paragraph, part, picture, stack } from '#design';
import { inset } from '../公用0组件/cell';
import { sceneHeader } from '../样板/scene-header';

/** Dialog with the total bonus of each level. */
export default dialog('升华预览', { width: 660, gap: 12 }, [
  sceneHeader({ height: 210, art: { name: 'altar/saint', top: -190, width: 628, height: 663 } }, [
    part('com_saint', { ...inset(4), overflow: 'hidden', untouchable: true }, [
      picture('ld_icon', 'altar/saint-1', { centre: 'x', top: 4, width: 236, height: 400 }),
    ]),
  ]),
  paragraph('升华每达到一级，所属阵营的武将共得以下加成：', { align: 'centre', size: 24 }),
  stack({ height: 560, skin: 'well' }, [
    list('list', 'ui://祭神/组件_祭神_升华预览_行', { ...inset(0), gap: 8, padding: [10, 10, 10, 10] }),
  ]),
]);
