import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { AttributeEffect, HeroStuff } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';

/** A star that a hero can wake. */
export interface AwakeningStar {
  name: string;
  /** What it gives at each level. */
  effect: AttributeEffect[];
}

/** Knows how far heroes have awoken. */
export class ModelHeroAwake extends ModelBehavior {
  declare static readonly instance: ModelHeroAwake;

  override readonly tables = ['monsterAwakeConfigRef', 'monsterAwakeStarSkillRef'] as const;

  /** What stands behind the name of a hero who has awoken: the levels of all his stars. */
  getHeroAwakeStr(heroId: Int64): string {
    const { monsterAwake = [] } = DI.CacheMgr.getCmdMonsterVO(heroId) ?? {};
    const total = monsterAwake.reduce((sum, { level }) => sum + level, 0);
    return total ? `+${total}` : '';
  }

  get stars(): readonly AwakeningStar[] {
    return this.setting('stars');
  }

  /** Who is used up for the next level; nobody at the last one. */
  stuffAt(level: number): HeroStuff | undefined {
    return this.setting('stuff')[level];
  }

  private setting(key: string) {
    return DI.Ref.RefMgrmonsterAwakeConfigRef.getRef('key', key)?.value ?? [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroAwake: ModelHeroAwake;
  }
}
