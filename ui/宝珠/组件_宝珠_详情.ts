/*
 * Composes the bead popup from the shared piecePopup frame, with icon and facts in the head and
 * the attribute list, description and buttons in the body. The attribute rows come from the
 * component named by the list's address.
 */
import { button, list, row, text, use } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';

/**
 * Binds the whole button row to one page, so lock, resolve and equip appear or vanish together.
 */
const own = { 按钮: '有' };

/** Details of a bead. For a hero's slot they include the change of his power. */
export default piecePopup(
  {
    pages: { 按钮: ['无', '有'] },
    emblem: use('com_icon', 'ui://公用0组件/公用_道具_all', { width: 150, height: 150 }),
    facts: [fact('lb_score', '评分：3260'), fact('lb_gain', '战力+1,280')],
  },
  [
    list('list', 'ui://宝珠/组件_宝珠_详情_资质', { height: 226, gap: 2 }),
    text.secondOnTeal('lb_desc', '三颗同阶宝珠可合成更高一阶。', { self: 'stretch', fit: 'wrap', size: 22 }),
    row({ height: 80, gap: 12, on: own }, [
      button.second('btn_lock', '锁定', { height: 76, size: 'middle', grow: 1 }),
      button.second('btn_resolve', '分解', { height: 76, size: 'middle', grow: 1 }),
      button('btn_put_on', '装备', { height: 76, size: 'middle', grow: 1 }),
    ]),
  ],
);
