import type { SystemEffect } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    /** What the feature gives a player of privileges, such as more quick fights. */
    privileges?(player: Player): readonly SystemEffect[];
  }
}

/** How much a player has of a privilege, a `key` of `systemEffectRef`: all that gives him some, such as his VIP level. */
export function systemEffect(player: Player, key: string): number {
  const { type } = getRow('systemEffectRef', key, 'key');
  return player.world.rules.privileges
    .flatMap(give => give(player))
    .filter(effect => effect.type === type)
    .reduce((sum, { number }) => sum + number, 0);
}
