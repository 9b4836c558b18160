/*
 * Lays out one row of the 美人 list, with the portrait's frame following page q and the buttons
 * following page type. The two pages are independent of each other.
 */
import { column, component, paragraph, picture, shape, text } from '#design';
import { perQuality, qualityPages } from '../公用0组件/cell';
import { companionButtons } from './companion-buttons';

/**
 * The shared quality cases come keyed by 品质, but the page is called q here, so they are moved to
 * that key.
 */
const inQuality = { q: perQuality(quality => ({ quality })).品质 };

/** A beauty with her skill and her team. */
export default component(
  {
    width: 572,
    height: 156,
    skin: 'row',
    pages: { q: ['无', ...qualityPages], type: ['可上阵', '已上阵', '随行'] },
  },
  [
    shape('artCard', { left: 10, top: 10, width: 136, height: 136, when: inQuality }),
    picture('img_head', '美人_头像_小乔', { left: 16, top: 16, width: 124, height: 124 }),
    column({ left: 160, right: 166, top: 14, gap: 2, live: true }, [
      text.strong('lb_skill', '小乔  Lv.1'),
      paragraph('lb_desc', '为我方全体恢复生命', { size: 20, color: '#7A6244' }),
      text.power('lb_tips', '未组合', { size: 20 }),
    ]),
    ...companionButtons('type', '随行'),
  ],
);
