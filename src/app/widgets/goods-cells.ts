/*
 * Decides which cell shows goods of a kind, and whether they get a name and tips. `formOfGoods`
 * looks the kind up in `forms`, whose entries name a page of `goodsCells`; kinds without an entry
 * share one default form.
 */
import { BAG_ITEM_TYPE } from '#app/enum/goods';

/** The cells that `ViewGoods` chooses from, by the page that shows each. */
export const goodsCells = {
  item: { name: 'com_item', url: 'ui://公用0组件/公用_道具图标' },
  hero: { name: 'com_hero', url: 'ui://公用0组件/公用_武将头像框' },
  equip: { name: 'com_equip', url: 'ui://公用0组件/公用_装备图标' },
  fuJiang: { name: 'com_fuJiang', url: 'ui://公用0组件/公用_副将图标' },
  skybook: { name: 'com_skybook', url: 'ui://公用0组件/公用_道具天书' },
  jewel: { name: 'com_jewel', url: 'ui://公用0组件/公用_道具宝珠' },
  battlehorse: { name: 'com_battlehorse', url: 'ui://公用0组件/公用_战马图标' },
  immortals: { name: 'com_immortals', url: 'ui://公用0组件/公用_神兵图标' },
} as const;

/**
 * Derived from the keys above, so a form can't name a page that has no cell.
 */
export type GoodsPage = keyof typeof goodsCells;

/** How goods of a kind are shown. */
interface GoodsForm {
  page: GoodsPage;
  isNamed: boolean;
  /** Whether a tap may tell about them. */
  hasTips: boolean;
}

/**
 * An option left out counts as true, even when the other is given: `{ hasTips: false }` still
 * shows the name.
 */
const form = (page: GoodsPage, { isNamed = true, hasTips = true } = {}): GoodsForm => {
  return { page, isNamed, hasTips };
};

const silent = { isNamed: false, hasTips: false };
const usual = form('item');

/**
 * Entries are optional, so the compiler doesn't report a kind that is left out; it gets the usual
 * item form.
 */
const forms: { readonly [Kind in BAG_ITEM_TYPE]?: GoodsForm } = {
  [BAG_ITEM_TYPE.HERO]: form('hero'),
  [BAG_ITEM_TYPE.HERO_DEBRIS]: form('hero'),
  [BAG_ITEM_TYPE.HERO_SKIN]: form('hero'),
  [BAG_ITEM_TYPE.EQUIP]: form('equip'),
  [BAG_ITEM_TYPE.EQUIP_DEBRIS]: form('equip'),
  [BAG_ITEM_TYPE.HERO_BADGE]: form('equip'),
  [BAG_ITEM_TYPE.BEAUTY]: form('item', { hasTips: false }),
  [BAG_ITEM_TYPE.CATILLA]: form('item', { isNamed: false }),
  [BAG_ITEM_TYPE.ASSISTANTMONSTER]: form('fuJiang'),
  [BAG_ITEM_TYPE.ASSISTANTMONSTER_DEBRIS]: form('fuJiang'),
  [BAG_ITEM_TYPE.SKYBOOKPLOY]: form('skybook', silent),
  [BAG_ITEM_TYPE.JEWEL]: form('jewel', silent),
  [BAG_ITEM_TYPE.BATTLE_HORSE]: form('battlehorse', silent),
  [BAG_ITEM_TYPE.HERO_WEAPON]: form('immortals', silent),
  [BAG_ITEM_TYPE.WEAPON_DEBRIS]: form('immortals', silent),
};

export function formOfGoods(kind: BAG_ITEM_TYPE | undefined): GoodsForm {
  // Compares with undefined instead of testing for truth, so that a kind numbered 0 would be
  // looked up as well.
  return (kind !== undefined && forms[kind]) || usual;
}
