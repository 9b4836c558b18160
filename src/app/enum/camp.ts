/** Camps of heroes. */
export enum Camp {
  all = 0,
  wei = 1,
  shu = 2,
  wu = 3,
  shen = 4,
  mo = 5,
  /** Heroes of this camp must join another one before they can fight. */
  hun = 6,
}

/** Names of the camps, from `wei` on. */
export const campNames = ['魏', '蜀', '吴', '神', '魔', '魂'] as const;
