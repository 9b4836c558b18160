import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { isInTeam } from './teams/team-membership';

// Orders of lists of heroes, for `sort`.

/** Heroes that others lend, then the strongest. Gaps come last. */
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

/** Those that can be spent first: neither in a team nor locked. */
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

/** Whether he is the player's own, not lent by somebody. */
export function isOwn(hero: Pick<CmdMonsterVO, 'playerId'>): boolean {
  return hero.playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
}

/** Counts as the owner of heroes who join the player for a journey only, though the server says that they are his own. */
export const ownerOfGuests = -999;

/** Whether a friend lends him. Teams have room for a few of those. */
export function isLent(hero: Pick<CmdMonsterVO, 'playerId'>): boolean {
  return !isOwn(hero) && hero.playerId !== ownerOfGuests;
}

function campOf({ monsterRefId }: CmdMonsterVO): number {
  return DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.camp ?? 0;
}
