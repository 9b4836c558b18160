import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { heroesOfCamp, mainTeamFirst } from '../hero-lists';
import type { HeroPage } from './hero-tabs';

export interface HeroInfoOpenParam {
  /** The first hero to show. */
  vo: CmdMonsterVO;
  /** Whether the arrows browse other heroes. */
  list: boolean;
  /** Whether the arrows browse heroes of all camps. Default: only the first hero's camp. */
  allType?: boolean;
  /** Default: training. */
  page?: HeroPage;
}

/** The heroes that the arrows of the hero screen browse through. */
export class HeroBrowse {
  private heroes: CmdMonsterVO[] = [];

  constructor(private readonly param: HeroInfoOpenParam) {
    this.collect();
  }

  /** Rebuilds the list, as heroes may have been removed. */
  collect(): void {
    const { vo, list, allType } = this.param;
    const { ModelHero } = DI.ModelMgr;
    const camp = allType ? 0 : ModelHero.getCampById(vo.monsterRefId);
    this.heroes = list ? mainTeamFirst(heroesOfCamp(ModelHero.getAllCmdHero(), camp)) : [vo];
  }

  /**
   * Returns the next hero, or with −1 the previous one. Skips bound heroes. If there is no other hero, returns the same
   * one.
   */
  next(from: CmdMonsterVO, step: number): CmdMonsterVO {
    const { heroes } = this;
    const { ModelHero } = DI.ModelMgr;
    const start = Math.max(
      heroes.findIndex(({ monsterUniqueId }) => monsterUniqueId === from.monsterUniqueId),
      0,
    );
    for (let tries = 1; tries <= heroes.length; tries++) {
      const hero = heroes[(start + tries * step + tries * heroes.length) % heroes.length];
      const current = ModelHero.getCmdHeroByUid(hero.monsterUniqueId);
      if (current && !ModelHero.getFetterMonsterId(hero.monsterUniqueId)) return current;
    }
    return from;
  }
}
