import { DI } from '#app/controller/di';
import { heroesInTeams } from '#app/game/hero/teams/heroes-in-teams';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { isSwapCamp, swapCostKeys } from './swap-rules';

/** Hero that can be swapped, unless he is locked. */
export interface SwapHero {
  readonly hero: CmdMonsterVO;
  readonly camp: number;
  /** Whether the hero is in a team or a bond, or the player has locked him. */
  readonly isLocked: boolean;
}

/** Returns the heroes that can be swapped: unlocked ones first, then by camp, then by stars in descending order. */
export function heroesToSwap(): SwapHero[] {
  const { ModelHero } = DI.ModelMgr;
  const busy = heroesInTeams(ModelHero.getBattleInfos(), DI.CacheMgr.getCmdPlayer()?.playerId);
  const unbound = new Set(ModelHero.getAllHeroNoFetter(false, true));
  const heroes = ModelHero.getAllCmdHero().map(hero => ({
    hero,
    camp: ModelHero.getCampById(hero.monsterRefId),
    isLocked: hero.isLock || busy.has(hero.monsterUniqueId) || !unbound.has(hero),
  }));
  return heroes
    .filter(({ hero, camp }) => isSwapCamp(camp) && swapCostKeys[hero.star])
    .sort((a, b) => Number(a.isLocked) - Number(b.isLocked) || a.camp - b.camp || b.hero.star - a.hero.star);
}

export function swapCost({ star }: CmdMonsterVO): Goods {
  return DI.Ref.setting('constantConfigRef', swapCostKeys[star]!)[0];
}
