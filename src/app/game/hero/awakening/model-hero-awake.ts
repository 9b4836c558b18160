import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { Goods, HeroStuff } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { AwakeningStar, Brightness } from './fate-stars';

/** Knows how far heroes have awoken, and what waking and washing take. */
export class ModelHeroAwake extends ModelBehavior {
  declare static readonly instance: ModelHeroAwake;

  override readonly tables = ['monsterAwakeConfigRef', 'monsterAwakeStarSkillRef'] as const;

  /** What stands behind the name of a hero who has awoken: the levels of all his stars. */
  getHeroAwakeStr(heroId: Int64): string {
    const total = this.totalOf(heroId);
    return total ? `+${total}` : '';
  }

  /** The levels of all stars of a hero together. */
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

  /** The levels at which a star has one more of its further attributes. */
  get extraLevels(): readonly number[] {
    return DI.Ref.findSetting('monsterAwakeConfigRef', 'extraLevels') ?? [];
  }

  /** Who is used up for the next level; nobody at the last one. */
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
