import { PrivilegeType } from '#app/enum/recharge';

/** A privilege of higher VIP levels or cards. */
export interface Privilege {
  /** Unique number. */
  readonly type: number;
  readonly name: string;
  /** Set if amounts are ratios, in ten-thousandths. */
  readonly isRatio?: 1;
  /** Amount at a VIP level. */
  readonly atVip?: (level: number) => number;
  /** Description of an amount for players. */
  readonly line?: (amount: number) => string;
  /** Amounts by card. If a card replaces another one, only the last counts. */
  readonly byCard?: { readonly [Card in PrivilegeType]?: number };
}

/**
 * Privileges of a feature by their keys. Any file in `ref/` can export some:
 *
 * ```ts
 * export const privileges = {
 *   fastOnHookBuyCount: { type: 3, name: '快速作战购买', atVip: level => 2 + level },
 *   mineEnergyLimit: { type: 9, name: '矿场体力上限', byCard: { [PrivilegeType.Ore]: 20 } },
 * } satisfies Privileges;
 * ```
 *
 * A card is on sale as soon as it has a privilege, see `ref/vip-cards.ts`.
 */
export type Privileges = Readonly<Record<string, Privilege>>;

/** Amounts for the three sweep cards: the second gives twice, the third three times as much as the first. */
export const bySweepCard = (first: number) => ({
  [PrivilegeType.SaoDangTeQuan]: first,
  [PrivilegeType.SaoDangTeQuan2]: 2 * first,
  [PrivilegeType.SaoDangTeQuan3]: 3 * first,
});
