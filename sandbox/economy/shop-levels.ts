import type { Player } from '#sandbox/core/player';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    shopLevels?: ShopLevels;
  }
}

/**
 * How well a shop knows a player, where it sells more to those whom it knows better. A feature's file exports it by the
 * `key` of its row in `shopLabelRef`:
 *
 * ```ts
 * export const shopLevels: ShopLevels = { Guildwar_1: player => ({ level: 2, levelExp: 30 }) };
 * ```
 */
export type ShopLevels = Readonly<Record<string, ((player: Player) => ShopLevel) | undefined>>;

interface ShopLevel {
  level: number;
  /** Towards the next level. */
  levelExp: number;
}

export function shopLevelOf(player: Player, { key }: { key: string }): ShopLevel | undefined {
  return player.world.rules.shopLevels[key]?.(player);
}
