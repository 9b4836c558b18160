/*
 * Lays out the world level window: header art, three rows of values in a well, an explanation and
 * a button to quick battles.
 */
import { button, column, dialog, icon, paragraph, row, shape, text } from '#design';
import { sceneHeader } from '../样板/scene-header';

/**
 * The title takes the spare width, which keeps the numbers aligned in a right-hand field of 120.
 */
const level = (name: string, title: string, picture: string) =>
  row({ height: 84, padding: [0, 28], gap: 16 }, [
    icon(picture, { size: 52 }),
    text.second(title, { grow: 1 }),
    text.strong(name, '0', { size: 34, width: 120, align: 'right' }),
  ]);

/**
 * One element value, used twice to separate the three rows.
 */
const rule = shape('line', { height: 1, margin: [0, 20] });

/** Server level, and the bonus for players below it. */
export default dialog('世界等级', {}, [
  sceneHeader({ height: 180, art: { name: 'map/fronts', top: -76, left: -424, width: 1000, height: 264 } }),
  column({ skin: 'well' }, [
    level('text_world', '世界等级', '浑天仪'),
    rule,
    level('text_own', '君主等级', '按钮_君主'),
    rule,
    level('text_count', '额外快速作战', '速度'),
  ]),
  paragraph(
    '世界等级随开服天数提升。君主等级落后于世界等级时，当日可多购买几次快速作战，落后越多，次数越多。',
  ),
  button('btn_go', '快速作战', { size: 'big', self: 'centre', margin: [10, 0, 0, 0] }),
]);
