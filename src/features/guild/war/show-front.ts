/*
 * Draws the map of strongholds, six to a page, and handles taps on them. `pagesOf` cuts the list
 * into pages, `showPage` fills one page, and `showSlot` fills each occupied place on it. A tap
 * leads to the attack records for the own guild's strongholds and to the stronghold's details for
 * the enemy's.
 */
import { DI } from '#app/controller/di';
import type { CmdGuildwarPlayerItem } from '#app/generated/messages';
import { Component } from '#platform/ui/component';

type Stronghold = CmdGuildwarPlayerItem;

/** Number of strongholds on a page of the map. */
const perPage = 6;

/** Splits the strongholds into pages. There is always at least one page. */
export function pagesOf(strongholds: readonly Stronghold[]): (readonly Stronghold[])[] {
  // Eight strongholds give two pages, with six and two entries. An empty list gives one empty
  // page.
  const pages = Math.max(Math.ceil(strongholds.length / perPage), 1);
  return Array.from({ length: pages }, (_, page) => strongholds.slice(page * perPage, (page + 1) * perPage));
}

export const defenderName = ({ serverName, playerName }: Stronghold): string =>
  `【${serverName}】${playerName}`;

const isFallen = ({ star }: Stronghold): boolean => star >= DI.ModelMgr.ModelGuildWar.totalStar;

interface Place {
  index: number;
  isLast: boolean;
  /** Whether the strongholds belong to the player's own guild. */
  isOwn: boolean;
}

export function showPage(page: Component, strongholds: readonly Stronghold[], place: Place): void {
  const { index, isLast, isOwn } = place;
  page.setSelectedPage('阵地', isOwn ? '己方' : '敌方');
  // The first page has background 1 even if it is also the last. Of the others, the last has 3 and
  // those between have 2.
  page.setSelectedPage('背景', index ? (isLast ? '3' : '2') : '1');
  for (let at = 0; at < perPage; at++) {
    const slot = page.tm(`pos${at + 1}`, Component);
    slot.visible = !!strongholds[at];
    // Numbers run on across pages: the first slot of the second page is 1 * 6 + 0 + 1 = 7.
    if (strongholds[at]) showSlot(slot, index * perPage + at + 1, strongholds[at], isOwn);
  }
}

function showSlot(slot: Component, number: number, stronghold: Stronghold, isOwn: boolean): void {
  slot.tm('com_star').setSelectedPage('星级', String(stronghold.star));
  slot.tm('lb_index').text = String(number);
  slot.tm('lb_power').text = String(stronghold.power);
  slot.tm('lb_name').text = defenderName(stronghold);
  slot.tm('icon1').visible = !isFallen(stronghold);
  slot.tm('icon2').visible = isFallen(stronghold);
  slot.tm('btn_battle').setClick(() => (isOwn ? showRecords(stronghold) : openStronghold(stronghold)));
}

export function openStronghold({ playerId: targetPlayerId, guildId }: Stronghold): void {
  DI.CtrlMgr.CtrlGuild!.GuildWarCityInfo.load({ targetPlayerId, guildId });
}

/** Shows the attacks on a stronghold of the player's own guild. */
async function showRecords({ playerId, guildId }: Stronghold): Promise<void> {
  // The log needs the records at once, so it opens only after the answer, and not at all without
  // one.
  const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarPlayerInfoCSReqMsg(playerId, guildId);
  if (answer) DI.CtrlMgr.CtrlGuild!.GuildWarDefendLog.load(answer);
}
