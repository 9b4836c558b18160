import { DI } from '#app/controller/di';
import type { CmdStarsTeam } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';

export const seats = [1, 2, 3] as const;

const defaultBattles = 2;

/** Returns how often the player can still fight or sweep today. */
export function battlesLeft(): number {
  const { battleTimes = 0, cleanedTimes = 0 } = DI.CacheMgr.getCmdStarsVO() ?? {};
  const most = DI.Ref.findSetting('starsConfigRef', 'battleTimes') ?? defaultBattles;
  return most - battleTimes - cleanedTimes;
}

export const beatenGuardians = (): number => DI.CacheMgr.getCmdStarsVO()?.stageRefIds.length ?? 0;

/** Returns the number of the next guardian, from 1. */
export function nextGuardian(): number {
  return Math.min(beatenGuardians() + 1, DI.Ref.RefMgrstarsChallengeRef.getRefAll().length);
}

/** Returns the stage of a guardian. Numbers beyond the last one return the last stage. */
export function stageOf(level: number): RefRow<'stageRef_53'> {
  const levels = DI.Ref.RefMgrstarsChallengeRef.getRefAll();
  const { stageRefId } = levels[level - 1] ?? levels.at(-1)!;
  return DI.Ref.RefMgrstageRef_53.getRef('stageRefId', stageRefId)!;
}

/** Shows a member's avatar, or an empty frame. */
export function showMemberHead(head: UIObject, team: CmdStarsTeam | undefined, at: number): void {
  const member = team?.members[at];
  const { avatarRefId, avatarFrameRefId, level } = member ?? {};
  void (head as ViewNewPlayerHeadItem).updateHead2(avatarRefId, avatarFrameRefId, level);
  head.setSelectedPage('队长', !!member && member.playerId === team?.captainPlayerId);
}

/** Shows a member or a free seat. */
export function showMember(seat: Component, team: CmdStarsTeam | undefined, at: number): void {
  const member = team?.members[at];
  seat.setSelectedPage('加入', !!member);
  seat.setSelectedPage('准备', !!member?.isReady);
  showMemberHead(seat.tm('com_head'), team, at);
}
