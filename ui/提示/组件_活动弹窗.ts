import { button, dialog, row, text } from '#design';
import { sceneHeader } from '../样板/scene-header';

/** News about an event, with a button that opens it. */
export default dialog('限时活动', { pages: { 前往: ['否', '是'] }, live: true, gap: 30 }, [
  sceneHeader(
    { height: 200, art: { name: 'offer/festival', left: -110, top: -60, width: 720, height: 300 } },
    [],
  ),
  text('text_desc', '商队远道而来，奇珍异宝限时出售，切莫错过。', {
    rich: true,
    self: 'stretch',
    fit: 'wrap',
  }),
  row({ gap: 24, main: 'centre', live: true }, [
    button.second('btn_ok', '知道了', { size: 'middle' }),
    button('btn_go', '前往', { size: 'middle', on: { 前往: '是' } }),
  ]),
]);
