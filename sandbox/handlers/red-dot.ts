/*
 * Remembers for a day which reminders a player doesn't want, and sets his badges to match. A
 * request changes the list and the badge together, and entering sets all badges from the list.
 */
import { badgeOf } from '../badges';
import { dailyState } from '../feature-state';
import type { Player } from '../player';
import { handlers } from '../rules';

const reminders = dailyState('reminders', () => ({ unwanted: [] as string[] }));

export default handlers({
  CmdRedPointSaveReqMsg(player, { module, subType, todayTips }) {
    const today = reminders(player);
    // `enter` builds the same key from the badge, so the two must stay alike.
    const key = `${module}.${subType}`;
    // Taking the key out first keeps it from being listed twice.
    today.unwanted = today.unwanted.filter(other => other !== key);
    if (!todayTips) today.unwanted.push(key);
    badgeOf(player, module, subType).todayTips = todayTips;
  },
});

/** Another day, what the player did not want to be reminded of may remind him again. */
export function enter(player: Player): void {
  const { unwanted } = reminders(player);
  for (const badge of player.records.CmdRedPointVO.all()) {
    badge.todayTips = !unwanted.includes(`${badge.type}.${badge.subType}`);
  }
}
