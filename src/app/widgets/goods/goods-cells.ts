/** Cells that `ViewGoods` uses, by the page that shows them. */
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
 * The keys double as page names: `ViewGoods` passes them to `setSelectedPage('type', …)`, while
 * `name` is what `find` looks up to decide which `url` to create a missing cell from.
 */
export type GoodsPage = keyof typeof goodsCells;
