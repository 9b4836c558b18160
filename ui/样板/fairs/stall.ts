/*
 * Builds the shop where a fair's coins are spent: the full screen, and the card that its list
 * repeats under the name passed as `itemDesign`. The card's look depends on four independent
 * controllers, and each element names the pages on which it shows. The price needs both 售完 and
 * vip限制 on 否, so a card that is sold out or locked has none. The fair supplies the hue and the
 * coin, which appears in the balance and in each price.
 */
import {
  button,
  component,
  type Design,
  icon,
  list,
  noneSome,
  noYes,
  row,
  shape,
  stack,
  text,
  use,
} from '#design';
import { inset } from '../../公用0组件/cell';
import { goodsCell } from '../offers/goods';
import { priceTag } from '../offers/price-tag';
import { scene } from './fair-page';
import type { Fair } from './fairs';

/**
 * Both locked pages, shared by the lock and the VIP plate so that they appear together. The dark
 * layer is bound to 有黑底 alone, so 无黑底 shows the lock and plate on an undimmed card.
 */
const locked = { vip限制: ['无黑底', '有黑底'] };

/** Shop for the fair's coins. */
export const stallPage = (fair: Fair, itemDesign: string): Design => {
  // The list is 720 − 12 − 12 = 696 wide, and three cards of 225 with two gaps of 10 take 695, so
  // a card even one pixel wider no longer fits three times. Its bottom of 104 equals the height of
  // the bar below. `closeBtn` repeats the name of the back button, so rename both together.
  const { hue, name, coin } = fair;
  return component(
    {
      width: 720,
      height: 1280,
      skin: 'night',
      hue,
      userData: { isToFull: 1, isFull: 1, closeBtn: 'btn_back' },
    },
    [
      scene(fair, { scale: 1.3, x: 120, y: 250 }, 270),
      shape('fadeSide', { left: 0, top: 0, width: 460, height: 270, hue }),
      shape('fadeBottom', { left: 0, right: 0, top: 180, height: 90, hue }),
      text.event('name', `${name}小铺`, { left: 22, top: 16, size: 88 }),
      row({ left: 26, top: 124, width: 220, height: 52, skin: 'chip', padding: [0, 22, 0, 0] }, [
        icon('loader_res', coin, { size: 52 }),
        text.value('text_resNum', '3,260', { grow: 1, align: 'right', size: 30 }),
      ]),
      list('list', itemDesign, {
        left: 12,
        right: 12,
        top: 214,
        bottom: 104,
        layout: 'wrap',
        gap: 10,
        crossGap: 12,
        padding: [10, 0, 16, 0],
      }),
      shape('tabBar', { left: 0, right: 0, bottom: 0, height: 104, hue }),
      button.back('btn_back', { left: 20, bottom: 15 }),
      text.onTeal('未用完的兑换道具，下次佳节仍可使用', { left: 116, right: 20, bottom: 34, size: 24 }),
    ],
  );
};

/** An item of the shop. The whole card is a button. */
export const stallItem = ({ hue, coin }: Fair): Design =>
  component(
    {
      width: 225,
      height: 286,
      hue,
      as: 'button',
      pages: { vip限制: ['否', '无黑底', '有黑底'], 售完: noYes, 折扣: noneSome, 限购: noneSome },
    },
    [
      shape('offerLacquer', inset(0)),
      text.card('text_name', '虎符', { left: 14, right: 14, top: 14, height: 34, align: 'centre', size: 26 }),
      shape('halo', { centre: 'x', top: 38, width: 190, height: 190, alpha: 0.45, on: { 售完: '否' } }),
      use('com_item', goodsCell, {
        centre: 'x',
        top: 56,
        width: 128,
        height: 128,
        when: { 售完: { 是: { alpha: 0.45 } } },
      }),
      row(
        { left: 0, right: 0, top: 190, height: 28, main: 'centre', gap: 6, live: true, on: { 限购: '有' } },
        [
          text.smallOnTeal('text_limit', '每日限购', { color: '#F3E4C0' }),
          text.smallOnTeal('text_limitNum', '2/5', { color: '#FFF6DC' }),
        ],
      ),
      priceTag({ names: ['loader_res', 'text_cost'], currency: coin, on: { 售完: '否', vip限制: '否' } }),
      shape('dim', { left: 12, right: 12, top: 12, bottom: 12, alpha: 0.6, on: { vip限制: '有黑底' } }),
      shape('lock', { centre: 'x', top: 96, width: 44, height: 56, on: locked }),
      stack({ centre: 'x', bottom: 16, width: 176, height: 46, skin: 'plate', on: locked }, [
        text.value('text_vip', 'vip6专属', { centre: 'both', size: 24 }),
      ]),
      stack({ centre: 'x', bottom: 18, width: 150, height: 44, skin: 'pill', on: { 售完: '是' } }, [
        text.secondOnTeal('售完', { centre: 'both' }),
      ]),
      stack({ left: 10, top: 46, width: 66, height: 58, on: { 折扣: '有' } }, [
        shape('discount', inset(0)),
        text.count('text_discount', '7.5折', { left: 2, right: 2, top: 9, align: 'centre', size: 21 }),
      ]),
    ],
  );
