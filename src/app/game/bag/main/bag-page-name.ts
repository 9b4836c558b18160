/** Pages and sub-pages of the bag, by the labels of their tabs. Tabs follow this order. */
export const BagPageName = {
  Item: '道具',
  Box: '宝箱',
  BaoWu: '宝物',
  Equip: '装备',
  Decoration: '灵饰',
  SkybookPloy: '天书',
  AssistantMonster: '副将',
  Debris: '碎片',
  Rune: '天命',
  Gem: '宝石',
  Jewel: '宝珠',
  Catilla: '虎符',
  Refine: '精炼',
  Immortals: '神兵',
  AllImmortals: '全部',
  CommonImmortals: '通用神兵',
  SpecialImmortals: '专属神兵',
  ProfessionImmortals: '职业神兵',
  ImmortalsDebris: '神兵碎片',
  BattleHorse: '战马',
} as const;

export type BagPageName = (typeof BagPageName)[keyof typeof BagPageName];
