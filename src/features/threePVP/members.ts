/*
 * Holds what the contest's screens share for showing team members: the three places, texts with a
 * value filled in, avatars, heroes and the profile card. `showHeads` fills its avatars through
 * `showMemberHead`, and a tap on one leads to `openCard`. The functions keep no state and accept
 * missing members, so a team with free places needs no special treatment by the caller.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { CardView } from '#app/enum/card-view';
import type { CmdThreeVThreePlayerInfo } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { type Amount, BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';

type Member = CmdThreeVThreePlayerInfo;

/**
 * The numbers are parts of component names and start at 1. Callers loop over `entries()` to get
 * the index from 0 for the member along with them.
 */
export const places = [1, 2, 3] as const;
const heroesShown = 5;

/** Translates a text and fills in its value: `write('积分：{0}', team.score)`. */
export const write = (pattern: string, value: string | number): string =>
  StringUtil.format(FW.G_W(pattern), value);

export const writePower = (power: Amount): string => write('战力:{0}', BigNum.shortNumNew(power));

export function openCard({ playerId, serverId }: Member): void {
  // A missing or zero server id counts as the player's own server. The view passed on depends on
  // this.
  const isNear = !serverId || serverId === DI.ModelMgr.ModelServer.serverId;
  const view = isNear ? enumBattleType.threevthree : CardView.otherServer;
  void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(playerId, view));
}

/** Shows a player's avatar, which opens his profile, or an empty frame. */
export function showMemberHead(head: UIObject, member: Member | undefined): void {
  // Without a member all three values are `undefined`, which are passed on to the avatar.
  const { avatarRefId, avatarFrameRefId, level } = member ?? {};
  void (head as ViewNewPlayerHeadItem).updateHead2(avatarRefId, avatarFrameRefId, level);
  // The handler is set for an empty frame too and then does nothing, so a reused avatar doesn't
  // open the former member's profile.
  head.setClick(() => member && openCard(member));
}

/** Shows the three avatars of a team. */
export function showHeads(com: Component, members: readonly Member[]): void {
  for (const [at, place] of places.entries()) {
    const head = com.tm(`com_head${place}`);
    showMemberHead(head, members[at]);
    head.setSelectedPage('队长', members[at]?.captain === 1);
  }
}

/** Shows a member's heroes. Hidden ones are shown as empty places. */
export function showHeroes(list: List, { monster }: Pick<Member, 'monster'>, isHidden = false): void {
  // `toSorted` returns a new array, so the order in the message stays as it is. `location` decides
  // the order alone: heroes at 2 and 5 fill the first two cells.
  const heroes = isHidden ? [] : monster.toSorted((one, other) => one.location - other.location);
  list.init(undefined, (_index, row: Component, hero: Member['monster'][number] | undefined) => {
    const cell = row.tm('com_hero', ViewHeroItem);
    if (hero) cell.updateByRefId(hero.monsterRefId, hero.star, hero.level);
    else cell.resetNull();
  });
  // The list gets five entries whatever the number of heroes. Three heroes give two `undefined` at
  // the end, drawn as empty cells, and a sixth hero would be left out.
  list.update(Array.from({ length: heroesShown }, (_, at) => heroes[at]));
}
