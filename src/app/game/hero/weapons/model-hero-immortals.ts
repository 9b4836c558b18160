import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdImmortalsVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { settingsOf } from '#app/ref/settings';

/** A weapon of the player with the quality of its kind. */
export interface HeroImmortalsVO {
  refId: number;
  star: number;
  quality: number;
  /** The server's record. */
  vo: CmdImmortalsVO;
}

/** Slots for weapons that fit everyone, a single hero, and a class. */
const [common, exclusive, profession] = [1, 2, 3];

/**
 * The player's divine weapons.
 *
 * @example DI.ModelMgr.ModelHeroImmortals.getTlCommonImmortalsVO(true) // those that no hero wears
 */
export class ModelHeroImmortals extends ModelBehavior {
  declare static readonly instance: ModelHeroImmortals;

  override readonly tables = ['immortalsRef', 'immortalsConfigRef'] as const;
  readonly setting = settingsOf('immortalsConfigRef');

  /** @param onlyFree - excludes weapons that heroes wear */
  getTlCmdImmortalsVO(onlyFree = false): HeroImmortalsVO[] {
    return DI.CacheMgr.getTlCmdImmortalsVO()
      .filter(({ monsterUniqueId }) => !onlyFree || !monsterUniqueId)
      .map(vo => {
        const { immortalsRefId: refId, star } = vo;
        return { refId, star, quality: this.rowOf(refId)?.quality ?? 0, vo };
      });
  }

  getTlCommonImmortalsVO(onlyFree = false): HeroImmortalsVO[] {
    return this.ofSite(common, onlyFree);
  }

  getTlExclusiveImmortalsVO(onlyFree = false): HeroImmortalsVO[] {
    return this.ofSite(exclusive, onlyFree);
  }

  getTlProfessionImmortalsVO(onlyFree = false): HeroImmortalsVO[] {
    return this.ofSite(profession, onlyFree);
  }

  rowOf(refId: number): RefRow<'immortalsRef'> | undefined {
    return DI.Ref.RefMgrimmortalsRef.getRef('refId', refId);
  }

  ofSite(site: number, onlyFree = false): HeroImmortalsVO[] {
    return this.getTlCmdImmortalsVO(onlyFree).filter(({ refId }) => this.rowOf(refId)?.site === site);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelHeroImmortals: ModelHeroImmortals;
  }
}
