import { column, customButton, shape, stack, text } from '#design';
import { fact, piecePopup } from '../样板/gear/piece-popup';
import { goodsCell } from './goods';

/** Kinds of goods and places that the popup opens from. They decide which buttons it shows. */
const pages = {
  brief: '简略',
  item: '普通道具',
  gemDebris: '宝石碎片',
  tactics: '战法道具',
  horseDebris: '战马碎片',
  heroDebris: '武将碎片',
  randomDebris: '随机碎片',
  box: '礼包随机道具',
  horseSkill: '神驹百炼',
  briefHorseSkill: '神驹百炼简略',
};
const { brief, item, gemDebris, tactics, horseDebris, heroDebris, randomDebris, box } = pages;
const { horseSkill, briefHorseSkill } = pages;
const inBag = Object.values(pages).filter(page => page !== brief && page !== briefHorseSkill);

/** A button with margins at its sides, because code lays out buttons without gaps. */
function action(name: string, title: string, on: string[], skin: 'primary' | 'secondary' = 'secondary') {
  return customButton(name, { width: 190, height: 72, centre: 'x', on: { 状态: on } }, [
    shape(skin, { left: 10, right: 10 }),
    text[skin]('title', title, { left: 20, right: 20, centre: 'y', align: 'centre', margin: [0, 0, 4, 0] }),
  ]);
}

/** Popup for goods: description and possible actions. */
export default piecePopup(
  {
    pages: { 状态: Object.values(pages) },
    emblem: goodsCell('item', 144),
    facts: [fact('lb_tips', '作用于：武将')],
  },
  [
    column({ skin: 'sunk', padding: [18, 22, 20, 22], live: true }, [
      text.onTeal('lb_desc', '打开可从三种军需中任选一种。', { self: 'stretch', fit: 'wrap', size: 25 }),
    ]),
    stack({ height: 76 }, [
      action('btn_from0', '来源', inBag),
      action('btn_from1', '获取途径', [brief, briefHorseSkill]),
      action('btn_detail', '图鉴', [heroDebris]),
      action('按钮_道具提示_技能预览', '技能预览', [horseSkill, briefHorseSkill]),
      action('btn_sell', '出售', [item]),
      action('btn_convert', '兑换', [item], 'primary'),
      action('btn_compose', '合成', [gemDebris, horseDebris, heroDebris, randomDebris], 'primary'),
      action('btn_use', '使用', [item, tactics, box, horseSkill], 'primary'),
    ]),
  ],
);
