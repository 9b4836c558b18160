import { DI } from '#app/controller/di';
import type { CmdMonsterVO, CmdSportsPlayer } from '#app/generated/messages';
import type { ViewNewPlayerHeadItem } from '#app/widgets/view-new-player-head-item';
import type { UIObject } from '#platform/ui/ui-object';

type Contestant = CmdSportsPlayer | null | undefined;

/** A hero whom somebody sends into a fight. */
export interface PlacedHero {
  /** From 1 to 5. */
  location: number;
  hero: CmdMonsterVO;
}

/** Whom somebody sends into the fight of so many heroes a side. */
export function teamOf(player: Contestant, size: number): PlacedHero[] {
  const team = DI.Ref.RefMgrsportsFormationRef.getRef('monsterNum', size);
  const places = player?.tlCmdSportsFormation.find(({ id }) => id === team?.id)?.tlFormationOrder ?? [];
  return places.flatMap(({ location, monsterId }) => {
    const hero = player!.tlMonster.find(({ monsterUniqueId }) => monsterUniqueId === monsterId);
    return hero ? { location, hero } : [];
  });
}

export function powerOf(heroes: readonly CmdMonsterVO[]): number {
  return heroes.reduce((sum, { configInfo }) => sum + (configInfo?.monsterPower ?? 0), 0);
}

/** Shows somebody's head, or nobody's. A tap on it opens his card where nothing else is said. */
export function showContestant(head: UIObject, player: Contestant, onTap = openCard): void {
  const { avatarId, avatarFrameId, level } = player ?? {};
  void (head as ViewNewPlayerHeadItem).updateHead2(avatarId, avatarFrameId, level);
  head.setClick(() => player && onTap(player));
}

function openCard({ playerId }: CmdSportsPlayer): void {
  void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(playerId));
}

/** Shows whom somebody sends into the three fights. */
export function openTeams(player: CmdSportsPlayer): void {
  void DI.CtrlMgr.getCtrlCampArena(arena => arena.openRankInfo(player));
}
