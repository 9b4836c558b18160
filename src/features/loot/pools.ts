/** The wheels. The server counts them from 1 on. */
export enum TreasureCType {
  LuckyTreasure = 0,
  AdvancedTreasure = 1,
  SuperTreasure = 2,
}

interface WheelPool {
  /** Key in `constantConfigRef` that names the wheel's ticket. */
  readonly ticketKey: 'luckyTreasureOncecost' | 'seniorTreasureOncecost' | 'seniorTreasureOncecost2';
  /** Number of draws that can be made at once, and the tickets that they cost. */
  readonly draws: number;
  readonly tickets: number;
  /** First id of the wheel's reward groups. They end where those of the next wheel begin. */
  readonly groups: number;
}

/** Indexed by `TreasureCType`. */
export const wheelPools: readonly WheelPool[] = [
  { ticketKey: 'luckyTreasureOncecost', draws: 15, tickets: 12, groups: 0 },
  { ticketKey: 'seniorTreasureOncecost', draws: 10, tickets: 10, groups: 20_000 },
  { ticketKey: 'seniorTreasureOncecost2', draws: 10, tickets: 10, groups: 30_000 },
];

/** Minimum VIP level for several draws at once. */
export const vipForMany = 2;

/** Returns the wheel that a reward group belongs to. */
export function poolOfGroup(rewardGroupId: number): TreasureCType {
  return wheelPools.findLastIndex(({ groups }) => rewardGroupId >= groups);
}
