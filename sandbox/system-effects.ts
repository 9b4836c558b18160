import { boughtOffers } from './offers';
import type { Player } from './player';
import { findRow, getRow } from './tables';

/** The kind of offers that privileges are: a row of `rechargeRef`. */
const privileges = 801;

/** How much a player's VIP level and the privileges that he has bought give him of an effect, a `key` of `systemEffectRef`. */
export function systemEffect(player: Player, key: string): number {
  const { type } = getRow('systemEffectRef', key, 'key');
  const vip = findRow('vipLevelRef', player.role.vipLevel, 'id')?.effect ?? [];
  const bought = boughtOffers(player, privileges).flatMap(
    ({ refId }) => findRow('privilegeRef', refId)?.effect ?? [],
  );
  return [...vip, ...bought]
    .filter(effect => effect.type === type)
    .reduce((sum, { number }) => sum + number, 0);
}
