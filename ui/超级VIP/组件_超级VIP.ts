import { loader, picture, row, shape, stack, text } from '#design';
import { poster } from '../样板/offers/offer-page';

/** Dialog with the contact of VIP support. */
export default poster({ height: 900, hue: 300 }, [
  picture('offer/vip', { left: 8, right: 8, top: 8, height: 277, fit: 'cover' }),
  shape('fadeSide', { left: 8, top: 8, width: 420, height: 277, hue: 300, alpha: 0.6 }),
  text.event('name', '至尊贵宾', { left: 28, top: 60, size: 104 }),
  stack({ centre: 'x', top: 316, width: 330, height: 380 }, [
    shape('offerSheet'),
    loader('icon', { centre: 'x', top: 30, width: 270, height: 270 }),
    text.strong('扫码添加专属客服', { centre: 'x', bottom: 26, size: 28 }),
  ]),
  row({ left: 30, right: 30, bottom: 118, height: 44, main: 'centre' }, [
    text.onTeal('充值、账号与活动，件件有人即刻答复', { size: 26 }),
  ]),
  row({ left: 30, right: 30, bottom: 68, height: 40, main: 'centre' }, [
    text.secondOnTeal('每日九时至二十四时在线', { size: 23 }),
  ]),
]);
