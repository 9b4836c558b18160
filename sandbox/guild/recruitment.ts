import type { Player } from '#sandbox/core/player';
import { guildSetting, guildWithRight, priceOfTime, todayOf } from './guild';
import { planApplications } from './life';

/** Takes what a notice costs with which a guild looks for members. Some of the people who read it may come. */
export function recruit(player: Player): void {
  const guild = guildWithRight(player, 'recruit');
  const today = todayOf(player.world, guild);
  player.pay(priceOfTime(guildSetting('recruitConsume'), ++today.notices));
  planApplications(guild, player);
}
