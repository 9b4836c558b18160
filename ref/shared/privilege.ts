import { PrivilegeType } from '#app/enum/recharge';

/** A privilege: something that a higher VIP has more of, or who has bought a card. */
export interface Privilege {
  /** Its number, which is its own. */
  readonly type: number;
  readonly name: string;
  /** Set where an amount is a ratio, in hundredths of a percent. */
  readonly isRatio?: 1;
  /** How much of it a level gives. */
  readonly atVip?: (level: number) => number;
  /** What players read about that. */
  readonly line?: (amount: number) => string;
  /** How much of it each card gives. Of cards that follow each other, the best one counts. */
  readonly byCard?: { readonly [Card in PrivilegeType]?: number };
}

/**
 * The privileges of a feature by the keys under which it asks for them. Any file in `ref/` may export some:
 *
 * ```ts
 * export const privileges = {
 *   fastOnHookBuyCount: { type: 3, name: '快速作战购买', atVip: level => 2 + level },
 *   mineEnergyLimit: { type: 9, name: '矿场体力上限', byCard: { [PrivilegeType.Ore]: 20 } },
 * } satisfies Privileges;
 * ```
 *
 * A card is for sale as soon as it gives something: see `ref/vip-cards.ts`.
 */
export type Privileges = Readonly<Record<string, Privilege>>;

/** What the three cards for who sweeps give of something: the last one three times as much as the first. */
export const bySweepCard = (first: number) => ({
  [PrivilegeType.SaoDangTeQuan]: first,
  [PrivilegeType.SaoDangTeQuan2]: 2 * first,
  [PrivilegeType.SaoDangTeQuan3]: 3 * first,
});
