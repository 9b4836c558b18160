/** The wheels. The server counts them from 1 on. */
export enum TreasureCType {
  LuckyTreasure = 0,
  AdvancedTreasure = 1,
  SuperTreasure = 2,
}

interface WheelPool {
  /** The `key` of `constantConfigRef` that names its ticket. */
  readonly ticketKey: 'luckyTreasureOncecost' | 'seniorTreasureOncecost' | 'seniorTreasureOncecost2';
  /** How many draws can be made at once, and how many tickets they take. */
  readonly draws: number;
  readonly tickets: number;
  /** Where its groups of rewards begin: they go up to those of the next wheel. */
  readonly groups: number;
}

/** By `TreasureCType`. */
export const wheelPools: readonly WheelPool[] = [
  { ticketKey: 'luckyTreasureOncecost', draws: 15, tickets: 12, groups: 0 },
  { ticketKey: 'seniorTreasureOncecost', draws: 10, tickets: 10, groups: 20_000 },
  { ticketKey: 'seniorTreasureOncecost2', draws: 10, tickets: 10, groups: 30_000 },
];

/** From this VIP level on several draws can be made at once. */
export const vipForMany = 2;

/** The wheel that a group of rewards belongs to. */
export function poolOfGroup(rewardGroupId: number): TreasureCType {
  return wheelPools.findLastIndex(({ groups }) => rewardGroupId >= groups);
}
