import type { Player } from '#sandbox/core/player';
import { guildSetting, guildWithRight, priceOfTime, todayOf } from './guild';
import { planApplications } from './simulation';

/** Pays for a recruitment notice. Some bots may apply. */
export function recruit(player: Player): void {
  const guild = guildWithRight(player, 'recruit');
  const today = todayOf(player.world, guild);
  player.pay(priceOfTime(guildSetting('recruitConsume'), ++today.notices));
  planApplications(guild, player);
}
