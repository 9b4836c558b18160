/** A privilege: something that a higher VIP has more of. */
export interface Privilege {
  /** Its number, which is its own. */
  readonly type: number;
  readonly name: string;
  /** How much of it a level gives. */
  readonly atVip?: (level: number) => number;
  /** What players read about that. */
  readonly line?: (amount: number) => string;
}

/**
 * The privileges of a feature by the keys under which it asks for them. Any file in `ref/` may export some:
 *
 * ```ts
 * export const privileges = {
 *   fastOnHookBuyCount: { type: 3, name: '快速作战购买', atVip: level => 2 + level },
 * } satisfies Privileges;
 * ```
 */
export type Privileges = Readonly<Record<string, Privilege>>;
