/** The camps of heroes. */
export enum Camp {
  all = 0,
  wei = 1,
  shu = 2,
  wu = 3,
  shen = 4,
  mo = 5,
  /** Those of this one have to take another one before they can fight. */
  hun = 6,
}

/** What they are called, from `wei` on. */
export const campNames = ['魏', '蜀', '吴', '神', '魔', '魂'] as const;
