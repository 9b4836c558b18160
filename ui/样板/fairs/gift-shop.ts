import {
  type Design,
  dialog,
  type Element,
  list,
  noneSome,
  noYes,
  part,
  row,
  shape,
  stack,
  text,
} from '#design';
import { inset } from '../../公用0组件/cell';
import { buyButton, saleMark } from '../offers/buy-button';
import { packName, packRow } from '../offers/pack-row';

interface ShopOptions {
  title: string;
  /** Slogan on the left of the picture. */
  description: string;
  hue: number;
  /** Elements of the header's picture, in a box of about 650 × 144. The left half is covered by the slogan. */
  scene: readonly Element[];
  packs: string;
}

/** Window with an event's packs. */
export const giftShop = ({ title, description, hue, scene, packs }: ShopOptions): Design =>
  dialog(title, { width: 692, padding: [0, 18, 24, 18], gap: 12, hue }, [
    stack({ height: 150 }, [
      part('', { ...inset(3), overflow: 'hidden', untouchable: true }, [
        ...scene,
        shape('fadeSide', { left: 0, top: 0, width: 360, height: 144, hue }),
      ]),
      row({ left: 26, top: 0, height: 150 }, [text.title(description, { size: 34 })]),
      shape('artFrame', inset(0)),
    ]),
    list('list', packs, { height: 776, gap: 10, padding: [2, 0, 10, 0] }),
  ]);

const limit = text.onTeal('text_buy', '可购买3次', { width: 190, align: 'right', size: 23 });

export const shopPack = (hue: number): Design =>
  packRow({
    hue,
    width: 656,
    pages: { 折扣: noYes },
    band: [packName('text_tips', '探宝礼包'), limit],
    goods: 'list',
    buttons: [
      buyButton('btn_buy', '¥ 6', { width: 168, centre: 'both', sale: false, badge: noneSome }),
      saleMark({ left: -4, top: -2, on: { 折扣: '是' } }),
    ],
  });
