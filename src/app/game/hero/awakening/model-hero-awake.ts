import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { Goods, HeroStuff } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { AwakeningStar, Brightness } from './fate-stars';

/** Awakened stars of heroes, and the costs of awakening and rerolling. */
export class ModelHeroAwake extends ModelBehavior {
  declare static readonly instance: ModelHeroAwake;

  override readonly tables = ['monsterAwakeConfigRef', 'monsterAwakeStarSkillRef'] as const;

  /** Returns the suffix of an awakened hero's name: "+" and the total level of his stars. */
  getHeroAwakeStr(heroId: Int64): string {
    const total = this.totalOf(heroId);
    return total ? `+${total}` : '';
  }

  /** Returns the total level of a hero's stars. */
  totalOf(heroId: Int64): number {
    const { monsterAwake = [] } = DI.CacheMgr.getCmdMonsterVO(heroId) ?? {};
    return monsterAwake.reduce((sum, { level }) => sum + level, 0);
  }

  get stars(): readonly AwakeningStar[] {
    return DI.Ref.findSetting('monsterAwakeConfigRef', 'stars') ?? [];
  }

  get brightnesses(): readonly Brightness[] {
    return DI.Ref.findSetting('monsterAwakeConfigRef', 'brightness') ?? [];
  }

  /** Levels at which a star gets another additional attribute. */
  get extraLevels(): readonly number[] {
    return DI.Ref.findSetting('monsterAwakeConfigRef', 'extraLevels') ?? [];
  }

  /** Returns the heroes that the next level consumes, or `undefined` at the maximum level. */
  stuffAt(level: number): HeroStuff | undefined {
    return DI.Ref.findSetting('monsterAwakeConfigRef', 'stuff')?.[level];
  }

  washCost(locks: number): Goods {
    const { refId, number } = DI.Ref.setting('monsterAwakeConfigRef', 'washCost');
    return { refId, number: number * (1 + locks) };
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroAwake: ModelHeroAwake;
  }
}
