import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Jump, JumpTargets } from '#app/game/system-task/jump-targets';
import type { CmdMonsterVO } from '#app/generated/messages';
import { HeroPage } from './detail/hero-tabs';
import { mainTeamFirst } from './hero-lists';

/** Opens the hero passed by the caller, or the list of all heroes. */
function toHeroes({ parameter }: Jump): void {
  const { CtrlHero } = DI.CtrlMgr;
  const hero = heroIn(parameter);
  if (hero) CtrlHero.heroInfo.load({ vo: hero, list: true, allType: true });
  else CtrlHero.heroMain.load();
}

/** Opens the tab for stars of the hero passed by the caller, or of the first one who can get another star. */
function toStars({ parameter }: Jump): boolean {
  const { ModelHero } = DI.ModelMgr;
  const heroes = mainTeamFirst(ModelHero.getAllCmdHero()).filter(ModelHero.canStarUp);
  const vo = heroIn(parameter) ?? heroes.find(hero => ModelHero.getHeroCanStarUp(hero).num > 0) ?? heroes[0];
  if (vo) DI.CtrlMgr.CtrlHero.heroInfo.load({ vo, list: true, allType: true, page: HeroPage.stars });
  return !!vo;
}

function heroIn(parameter: unknown): CmdMonsterVO | undefined {
  const isHero = !!parameter && typeof parameter === 'object' && 'monsterUniqueId' in parameter;
  return isHero ? (parameter as CmdMonsterVO) : undefined;
}

export default {
  [eCARD_FUNCTION_TYPE.HERO_LIST]: toHeroes,
  [eCARD_FUNCTION_TYPE.WUJIANGLIEBIAO]: toHeroes,
  [eCARD_FUNCTION_TYPE.heroStars]: toStars,
  [eCARD_FUNCTION_TYPE.HELP_HERO]: () => DI.CtrlMgr.CtrlHero.heroFormation.load(),
} satisfies JumpTargets;
