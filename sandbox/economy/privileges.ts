import type { SystemEffect } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    /** Returns the player's privileges from this feature, such as more quick fights. */
    privileges?(player: Player): readonly SystemEffect[];
  }
}

/**
 * Returns the sum of a privilege from all features.
 *
 * @param key a `key` of `systemEffectRef`
 */
export function systemEffect(player: Player, key: string): number {
  const { type } = getRow('systemEffectRef', key, 'key');
  return player.world.rules.privileges
    .flatMap(give => give(player))
    .filter(effect => effect.type === type)
    .reduce((sum, { number }) => sum + number, 0);
}
