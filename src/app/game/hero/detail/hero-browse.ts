import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { heroesOfCamp, mainTeamFirst } from '../hero-lists';
import type { HeroPage } from './hero-tabs';

export interface HeroInfoOpenParam {
  /** Who is shown first. */
  vo: CmdMonsterVO;
  /** Whether the arrows lead to other heroes. */
  list: boolean;
  /** Whether they lead to heroes of all camps, not only of his. */
  allType?: boolean;
  /** The page to begin with, training without it. */
  page?: HeroPage;
}

/** The heroes that the arrows of the hero's screen lead through. */
export class HeroBrowse {
  private heroes: CmdMonsterVO[] = [];

  constructor(private readonly param: HeroInfoOpenParam) {
    this.collect();
  }

  /** Looks for them anew: some may be gone. */
  collect(): void {
    const { vo, list, allType } = this.param;
    const { ModelHero } = DI.ModelMgr;
    const camp = allType ? 0 : ModelHero.getCampById(vo.monsterRefId);
    this.heroes = list ? mainTeamFirst(heroesOfCamp(ModelHero.getAllCmdHero(), camp)) : [vo];
  }

  /**
   * The next hero from one on, −1 for the one before. Those who are bound to others are left out; where there is nobody
   * else, it is the same again.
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
