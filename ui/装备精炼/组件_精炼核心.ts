import { button, icon, list, noYes, row, text, use } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';

/** Popup for a refining core, which transfers a slot's refining to another hero. */
export default piecePopup(
  {
    pages: { 可用: noYes },
    emblem: use('com_icon', 'ui://公用0组件/公用_道具_all', { width: 150, height: 150 }),
    facts: [fact('lb_level', '精炼+12')],
  },
  [
    row({ height: 44, gap: 8 }, [
      icon('icon_base', '属性_攻击', { size: 36 }),
      text.value('lb_base', '攻击+2,160', { size: 26 }),
    ]),
    list('list_attr', 'ui://装备精炼/组件_精炼核心_属性', { height: 132, gap: 4, shrinks: true }),
    text.secondOnTeal('lb_desc', '凝有兵刃的精炼之力，可赋予任意武将的同一装备位。', {
      self: 'stretch',
      height: 64,
      fit: 'wrap',
      size: 23,
    }),
    row({ height: 96, main: 'centre', on: { 可用: '是' } }, [
      button('btn_use', '使用', { size: 'middle', width: 320 }),
    ]),
  ],
);
