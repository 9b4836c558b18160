/*
 * Lays out the top bar of the home view: the player's portrait, level, name, power and experience
 * on the left, VIP and two resources on the right. The component's `显示` page hides the whole
 * column, while the pages of the inner bar choose between alternatives that share a place. The
 * second resource slot shows gold or hero experience by `类型`, and power and VIP level each have
 * one label per edition look.
 */
import {
  bar,
  column,
  component,
  customButton,
  type Element,
  icon,
  noneSome,
  noYes,
  part,
  row,
  shape,
  text,
  use,
} from '#design';
import { editionPages, mainLook, partnerLook } from '../样板/edition-pages';

const normal = { 类型: 'normal' };
const hero = { 类型: 'hero' };

/** x of the two resources. */
const [first, second] = [348, 532];
const [chipTop, chipWidth] = [16, 176];

/**
 * Only the backdrop of a resource; touches pass through to the button from `more`.
 */
const background = (left: number): Element =>
  shape('chip', { left, top: chipTop, width: chipWidth, height: 40, untouchable: true });

function amount(left: number, picture: string, goods: string, label: string, on = {}): Element[] {
  // Leaves 42 on each side of the number, for the icon on the left and the plus sign on the right.
  // For the first resource it spans 390 to 482, and the plus begins at 490.
  const box = { left: left + 42, top: chipTop, width: chipWidth - 84, height: 40 };
  return [
    icon(picture, goods, { left: left - 2, top: chipTop, untouchable: true, on }),
    text.strongOnTeal(label, '98.6万', { ...box, align: 'centre', size: 24, untouchable: true, on }),
  ];
}

/** Makes the whole resource a button. */
const more = (name: string, left: number): Element =>
  customButton(name, { left, top: chipTop - 4, width: chipWidth, height: 48, badge: true }, [
    shape('plus', { width: 28, height: 28, right: 6, top: 10 }),
  ]);

/**
 * Shared by both power labels, of which `mainLook` and `partnerLook` select one.
 */
const power = { left: 156, top: 48, width: 184, height: 34, untouchable: true };

const withVip = { 显示vip: '是' };
const vip = { left: first + 84, top: 62, width: 32, height: 40, size: 22, untouchable: true };

/**
 * The edition pages are repeated here because the labels that switch on them are children of the
 * bar, not of the component.
 */
const barPages = { ...editionPages, 类型: ['normal', 'hero'], 显示vip: noYes, 红点: noneSome };

export default component({ width: 720, height: 1280, pages: { ...editionPages, 显示: ['是', '否'] } }, [
  column({ left: 0, right: 0, top: 0, live: true, on: { 显示: '是' } }, [
    part('组件_通用_全面屏适配', { height: 1 }, []),
    part('角色资源栏', { height: 118, pages: barPages }, [
      use('com', 'ui://公用0组件/公用_组件_玩家头像', { left: 14, top: 10, width: 96, height: 96 }),
      customButton('btn_role', { left: 8, top: 4, width: 330, height: 108 }, []),
      row({ skin: 'level', left: 10, top: 84, height: 28, padding: [0, 10], live: true }, [
        text.count('lb_level', '68'),
      ]),
      text.name('lb_name', '青衫客', { left: 122, top: 10, width: 218, height: 36, untouchable: true }),
      icon('战力', { size: 32, left: 120, top: 48, untouchable: true }),
      text.name('lb_power', '1286000', { ...power, color: '#F6D585', on: mainLook }),
      text.name('lb_power_majia', '1286000', { ...power, on: partnerLook }),
      bar('pro_exp', '', { left: 122, top: 90, width: 200, height: 16, value: 62, max: 100 }),

      customButton('btn_vip', { left: first, top: 62, width: 122, height: 40, skin: 'chip', on: withVip }, [
        icon('特权', { size: 32, left: 8, centre: 'y' }),
        text.strongOnTeal('VIP', { left: 44, centre: 'y', size: 22 }),
      ]),
      text.name('lb_vip_imgfont', '12', { ...vip, color: '#F6D585', on: { ...withVip, ...mainLook } }),
      text.name('lb_vip_imgfont_majia', '12', { ...vip, on: { ...withVip, ...partnerLook } }),
      shape('badgeDot', {
        width: 26,
        height: 26,
        left: first + 104,
        top: 54,
        untouchable: true,
        on: { ...withVip, 红点: '有' },
      }),

      background(first),
      ...amount(first, 'img_res00', '货币_铜钱', 'lb_coin'),
      more('btn_addCoin', first),
      background(second),
      ...amount(second, 'img_res0', '货币_元宝', 'lb_gold', normal),
      ...amount(second, 'img_res', '武将经验', 'lb_hexp', hero),
      more('btn_addGold', second),
    ]),
  ]),
]);
