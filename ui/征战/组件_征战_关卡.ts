import { column, component, icon, list, row, shape, stack, text } from '#design';
import { barHeight, keysHeight, landHeight, roadHeight } from './view';

/** The road of the chapter, below the land through which the team marches. */
export default component({ width: 720, height: 1280, userData: { isToFull: 1 } }, [
  column({ left: 0, right: 0, top: 0, bottom: barHeight + keysHeight }, [
    stack({ grow: landHeight }, []),
    column({ grow: roadHeight, padding: [12, 16, 4, 16], gap: 4, main: 'centre' }, [
      row({ main: 'centre', gap: 16 }, [
        shape('flankLeft', { width: 88, height: 14 }),
        text.title('text_chapter', '第三章 虎牢雄关', { size: 32 }),
        shape('flankRight', { width: 88, height: 14 }),
      ]),
      column({ skin: 'panel', height: 204, padding: [14, 24] }, [
        list('list_stage', 'ui://征战/组件_征战_关卡_驿站', { layout: 'row', height: 128, align: 'centre' }),
        row({ main: 'centre', gap: 8, live: true }, [
          text.strong('text_stage', '3-4'),
          text.small('推荐战力', { margin: [0, 0, 0, 16] }),
          icon('战力', { size: 30 }),
          text.power('text_power', '12,345'),
        ]),
      ]),
    ]),
  ]),
]);
