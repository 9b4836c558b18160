/*
 * Lays out one row of the 神兽 list: portrait, name with description, then the buttons for its 状态.
 * The text gets 572 - 160 - 166 = 246 units, which keeps it clear of both sides.
 */
import { column, component, paragraph, picture, shape, text } from '#design';
import { companionButtons } from './companion-buttons';

export default component(
  { width: 572, height: 156, skin: 'row', pages: { 状态: ['可上阵', '已上阵', '未激活'] } },
  [
    shape('artCard', { left: 10, top: 10, width: 136, height: 136, quality: 'orange' }),
    picture('img_pet', '神兽_头像_白虎', { left: 16, top: 16, width: 124, height: 124 }),
    column({ left: 160, right: 166, top: 14, gap: 2, live: true }, [
      text.strong('lb_name', '白虎'),
      paragraph('lb_desc', '对敌方全体造成伤害', { size: 20, color: '#7A6244' }),
    ]),
    ...companionButtons('状态', '未激活'),
  ],
);
