/*
 * Defines the shops of the street and the row each belongs to. The `shops` record ties every
 * `ShopPage2` value to a page name and a tab class, made by `shopTab` for plain shops or imported
 * where a shop has functions of its own. `shopPages` turns the record into an ordered list, from
 * which the main screen builds its signs and tabs.
 */
import { ShopPage2 } from '#app/enum/shop';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { shopTab } from './tab-shop-base';
import { ProxyTabShopBingShu } from './tab-shop-bing-shu';
import { ProxyTabShopDuoBao, ProxyTabShopWuJiang } from './tab-shop-restocked';

/** Rows of shops. */
export enum ShopPage1 {
  JiChu = 0,
  JiFen = 1,
}

export const shopGroups = [
  { shopPage1: ShopPage1.JiChu, name: '基础商城' },
  { shopPage1: ShopPage1.JiFen, name: '积分商城' },
];

/** Name and tab of each shop. */
const shops: Readonly<Record<ShopPage2, readonly [pageName: string, tabClass: ProxyClass]>> = {
  [ShopPage2.DaoJu]: [
    '道具商城',
    shopTab('ProxyTabShopDaoJu', 'item', '基础商城_道具商城', { cover: '无黑底' }),
  ],
  [ShopPage2.WuJiang]: ['武将商城', ProxyTabShopWuJiang],
  [ShopPage2.BingShu]: ['兵书商城', ProxyTabShopBingShu],
  [ShopPage2.XunZhang]: ['勋章商城', shopTab('ProxyTabShopXunZhang', 'duel', '基础商城_勋章商店')],
  [ShopPage2.JingJi]: ['竞技商城', shopTab('ProxyTabShopJingJi', 'platform', '积分商城_竞技商城')],
  [ShopPage2.LianMeng]: ['联盟商城', shopTab('ProxyTabShopLianMeng', 'guild', '积分商城_联盟商城')],
  [ShopPage2.DuoBao]: ['夺宝商城', ProxyTabShopDuoBao],
  [ShopPage2.QianLi]: ['千里商城', shopTab('ProxyTabShopQianLi', 'expedition', '积分商城_千里商城')],
  [ShopPage2.TianTi]: ['天梯商城', shopTab('ProxyTabShopTianTi', 'ladder', '积分商城_天梯商城')],
  [ShopPage2.QiQinQiZong]: [
    '蛮夷商城',
    shopTab('ProxyTabShopQiQinQiZong', 'qiQinQiZong', '积分商城_蛮夷商城'),
  ],
  [ShopPage2.Tab3v3]: ['3v3商城', shopTab('ProxyTab3v3', 'threeVThree', '积分商城_3v3商城')],
  [ShopPage2.PeakDuel]: ['巅峰商城', shopTab('ProxyTabShopPeakDuel', 'peakDuelShop', '积分商城_巅峰商城')],
  [ShopPage2.HeroWeapon]: ['神兵商城', shopTab('ShopHeroWeapon', 'ShenBing', '积分商城_神兵商城')],
  [ShopPage2.Hundian]: ['魂殿商城', shopTab('ShopHundian', 'hundianshangdiasn', '积分商城_魂殿商城')],
  [ShopPage2.JingJi2]: [
    '竞技商城2',
    shopTab('ProxyTabShopJingJi2', 'zhenyingjingjishangdian', '积分商城_竞技商城2'),
  ],
  [ShopPage2.CaptureCity]: [
    '军功商城',
    shopTab('ProxyTabShopCaptureCity', 'gongchengluedi', '积分商城_军功商城'),
  ],
};

/** All shops in display order. */
export const shopPages = Object.entries(shops).map(([page, [pageName, tabClass]]) => {
  // `Object.entries` gives the keys as strings, and integer keys in ascending order. The enum
  // values therefore decide the display order, not the order in which the record is written.
  const shopPage2: ShopPage2 = Number(page);
  // The enum value also decides the row: values below `JingJi` go to the first, `JingJi` itself
  // and those above to the second. A new shop of the first row needs a value below it.
  const shopPage1 = shopPage2 < ShopPage2.JingJi ? ShopPage1.JiChu : ShopPage1.JiFen;
  return { shopPage2, shopPage1, pageName, tabClass };
});

export type ShopPage = (typeof shopPages)[number];
