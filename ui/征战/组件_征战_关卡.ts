import { column, component, icon, list, part, picture, row, shape, stack, text } from '#design';
import { barHeight, keysHeight, landHeight, roadHeight } from './view';

/** The road of the chapter, below the land through which the team marches. */
export default component(
  { width: 720, height: 1280, userData: { isToFull: 1 }, pages: { 战力: ['足', '不足'] } },
  [
    column({ left: 0, right: 0, top: 0, bottom: barHeight + keysHeight }, [
      stack({ grow: landHeight }, []),
      column({ grow: roadHeight, padding: [12, 16, 4, 16], gap: 4, main: 'centre' }, [
        row({ main: 'centre', gap: 16 }, [
          shape('flankLeft', { width: 88, height: 14 }),
          text.title('text_chapter', '第3章 虎牢雄关', { size: 32 }),
          shape('flankRight', { width: 88, height: 14 }),
        ]),
        stack({ skin: 'panel', height: 204 }, [
          // The land as a map shows it.
          part('map', { left: 10, right: 10, top: 10, bottom: 10, overflow: 'hidden', alpha: 0.22 }, [
            picture('img_land', '', { left: -180, top: -196, width: 1200, height: 520 }),
          ]),
          list('list_stage', 'ui://征战/组件_征战_关卡_驿站', {
            left: 24,
            right: 24,
            top: 14,
            height: 128,
            layout: 'row',
            align: 'centre',
          }),
          row({ left: 24, right: 24, bottom: 16, main: 'centre', gap: 8 }, [
            text.strong('text_stage', '3-4'),
            text.small('推荐战力', { margin: [0, 0, 0, 16] }),
            icon('战力', { size: 30 }),
            text.power('text_power', '12,345', { when: { 战力: { 不足: { color: '#B02A20' } } } }),
          ]),
        ]),
      ]),
    ]),
  ],
);
