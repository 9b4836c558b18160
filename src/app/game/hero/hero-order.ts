import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { isInTeam } from './teams/team-membership';

// Comparators for lists of heroes.

/** Lent heroes first, then the strongest. `undefined` comes last. */
export function sortHero(left: CmdMonsterVO | undefined, right: CmdMonsterVO | undefined): number {
  if (!left || !right) return right ? 1 : 0;
  return (
    Number(isOwn(left)) - Number(isOwn(right)) ||
    right.star - left.star ||
    powerOf(right) - powerOf(left) ||
    right.level - left.level ||
    left.monsterRefId - right.monsterRefId
  );
}

/** Heroes who can be consumed first: neither in a team nor locked. */
export function sortByLockOrBattle(left: CmdMonsterVO, right: CmdMonsterVO): number {
  const teams = DI.CacheMgr.getCmdBattleInfos();
  const isBusy = ({ monsterUniqueId }: CmdMonsterVO) => Number(isInTeam(monsterUniqueId, teams));
  return isBusy(left) - isBusy(right) || Number(left.isLock) - Number(right.isLock);
}

export function sortByStar(left: CmdMonsterVO, right: CmdMonsterVO): number {
  return right.star - left.star;
}

export function sortByCamp(left: CmdMonsterVO, right: CmdMonsterVO): number {
  return campOf(left) - campOf(right);
}

export function powerOf(hero: CmdMonsterVO): number {
  return hero.configInfo?.monsterPower ?? 0;
}

/** Returns whether the hero belongs to the player, and isn't lent. */
export function isOwn(hero: Pick<CmdMonsterVO, 'playerId'>): boolean {
  return hero.playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
}

/** Owner id for heroes who only join for an expedition. The server reports them as the player's own. */
export const ownerOfGuests = -999;

/** Returns whether a friend has lent the hero. Teams can only have a limited number of them. */
export function isLent(hero: Pick<CmdMonsterVO, 'playerId'>): boolean {
  return !isOwn(hero) && hero.playerId !== ownerOfGuests;
}

function campOf({ monsterRefId }: CmdMonsterVO): number {
  return DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.camp ?? 0;
}
