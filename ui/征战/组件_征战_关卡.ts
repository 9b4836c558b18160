import { column, component, icon, list, part, picture, row, shape, stack, text } from '#design';
import { inset } from '../公用0组件/cell';
import { barHeight, buttonsHeight, landHeight, roadHeight } from './view';

/** Road with the stages of a chapter. */
export default component(
  { width: 720, height: 1280, userData: { isToFull: 1 }, pages: { 战力: ['足', '不足'] } },
  [
    column({ left: 0, right: 0, top: 0, bottom: barHeight + buttonsHeight }, [
      stack({ grow: landHeight }, []),
      column({ grow: roadHeight, padding: [12, 16, 4, 16], gap: 4, main: 'centre' }, [
        row({ main: 'centre', gap: 16 }, [
          shape('flankLeft', { width: 88, height: 14 }),
          text.title('text_chapter', '第3章 虎牢雄关', { size: 32 }),
          shape('flankRight', { width: 88, height: 14 }),
        ]),
        stack({ height: 208 }, [
          part('map', { ...inset(3), skin: 'air', overflow: 'hidden' }, [
            picture('img_land', '', { left: -180, top: -186, width: 1200, height: 520 }),
          ]),
          shape('fadeBottom', { left: 3, right: 3, bottom: 3, height: 96 }),
          shape('artFrame', inset(0)),
          list('list_stage', 'ui://征战/组件_征战_关卡_驿站', {
            left: 24,
            right: 24,
            top: 16,
            height: 128,
            layout: 'row',
            align: 'centre',
          }),
          row({ left: 24, right: 24, bottom: 14, main: 'centre', gap: 8 }, [
            text.strongOnTeal('text_stage', '3-4'),
            text.onTeal('推荐战力', { margin: [0, 0, 0, 16] }),
            icon('战力', { size: 30 }),
            text.value('text_power', '12,345', { when: { 战力: { 不足: { color: '#FF8F7A' } } } }),
          ]),
        ]),
      ]),
    ]),
  ],
);
