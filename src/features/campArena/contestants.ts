import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdMonsterVO, CmdSportsPlayer } from '#app/generated/messages';
import type { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import type { UIObject } from '#platform/ui/ui-object';

type Look = Pick<CmdSportsPlayer, 'avatarId' | 'avatarFrameId' | 'level'>;

/** Hero of a team, and his position. */
export interface PlacedHero {
  /** 1 to 5. */
  location: number;
  hero: CmdMonsterVO;
}

/** Returns a participant's team for the battle with `size` heroes on each side. */
export function teamOf(player: CmdSportsPlayer | null | undefined, size: number): PlacedHero[] {
  const team = DI.Ref.RefMgrsportsFormationRef.getRef('monsterNum', size);
  const places = player?.tlCmdSportsFormation.find(({ id }) => id === team?.id)?.tlFormationOrder ?? [];
  return places.flatMap(({ location, monsterId }) => {
    const hero = player!.tlMonster.find(({ monsterUniqueId }) => monsterUniqueId === monsterId);
    return hero ? { location, hero } : [];
  });
}

/** Shows the avatar of a participant, or an empty one. By default, a tap opens his card. */
export function showContestant<Shown extends Pick<CmdSportsPlayer, 'playerId' | keyof Look>>(
  head: UIObject,
  player: Shown | null | undefined,
  onTap: (player: Shown) => void = openCard,
): void {
  const { avatarId, avatarFrameId, level }: Partial<Look> = player ?? {};
  void (head as ViewNewPlayerHeadItem).updateHead2(avatarId, avatarFrameId, level);
  head.setClick(() => player && onTap(player));
}

export function openCard({ playerId }: Pick<CmdSportsPlayer, 'playerId'>): void {
  // Only the tournament has cards of bots.
  const isComputer = !!DI.Ref.RefMgrjiuZhouAiRef.getRef('index', playerId);
  void DI.CtrlMgr.getCtrlRank(ranks =>
    isComputer
      ? ranks.showLayerRoleInfo(playerId, enumBattleType.jiuzhou)
      : ranks.showLayerRoleInfo(playerId),
  );
}

/** Opens a participant's teams for the three battles. */
export function openTeams(player: CmdSportsPlayer): void {
  DI.CtrlMgr.CtrlCampArena!.openRankInfo(player);
}
