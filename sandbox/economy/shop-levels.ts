import type { Player } from '#sandbox/core/player';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    shopLevels?: ShopLevels;
  }
}

/**
 * Levels that players have with shops which sell more to higher levels, by the `key` in `shopLabelRef`. A feature
 * exports its own:
 *
 * ```ts
 * export const shopLevels: ShopLevels = { Guildwar_1: player => ({ level: 2, levelExp: 30 }) };
 * ```
 */
export type ShopLevels = Readonly<Record<string, ((player: Player) => ShopLevel) | undefined>>;

interface ShopLevel {
  level: number;
  /** Experience towards the next level. */
  levelExp: number;
}

export function shopLevelOf(player: Player, { key }: { key: string }): ShopLevel | undefined {
  return player.world.rules.shopLevels[key]?.(player);
}
