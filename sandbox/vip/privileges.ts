import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';

/** How much a player has of a privilege, a `key` of `systemEffectRef`: all that gives him some, such as his VIP level. */
export function systemEffect(player: Player, key: string): number {
  const { type } = getRow('systemEffectRef', key, 'key');
  return player.world.rules.privileges
    .flatMap(give => give(player))
    .filter(effect => effect.type === type)
    .reduce((sum, { number }) => sum + number, 0);
}
