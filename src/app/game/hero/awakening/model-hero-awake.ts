import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { Goods, HeroStuff } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import type { Int64 } from '#framework/proto/int64';
import type { AwakeningStar, Brightness } from './fate-stars';

/** Knows how far heroes have awoken, and what waking and washing take. */
export class ModelHeroAwake extends ModelBehavior {
  declare static readonly instance: ModelHeroAwake;

  override readonly tables = ['monsterAwakeConfigRef', 'monsterAwakeStarSkillRef'] as const;

  private readonly setting = settingsOf('monsterAwakeConfigRef');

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
    return this.setting('stars') ?? [];
  }

  get brightnesses(): readonly Brightness[] {
    return this.setting('brightness') ?? [];
  }

  /** The levels at which a star has one more of its further attributes. */
  get extraLevels(): readonly number[] {
    return this.setting('extraLevels') ?? [];
  }

  /** Who is used up for the next level; nobody at the last one. */
  stuffAt(level: number): HeroStuff | undefined {
    return this.setting('stuff')?.[level];
  }

  washCost(locks: number): Goods {
    const { refId, number } = this.setting('washCost')!;
    return { refId, number: number * (1 + locks) };
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroAwake: ModelHeroAwake;
  }
}
