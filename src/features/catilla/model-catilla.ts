import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { summedEffects } from '#app/game/hero/gear/gear-gain';
import { onePerRecord } from '#app/game/hero/gear/one-per-record';
import type { CmdCatillaVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import type { Int64 } from '#framework/proto/int64';
import { Catilla } from './catilla';
import { baseEffects } from './tally-effects';
import { TallyRequests } from './tally-requests';

/** The `type` of recipes that make tallies. */
const tallyRecipe = 7;

/**
 * Knows the player's tiger tallies and what they give, and asks the server for all that is done with them.
 *
 * ```ts
 * const { ModelCatilla } = DI.ModelMgr;
 * const unworn = ModelCatilla.catillaList.filter(({ hadPutOn }) => !hadPutOn);
 * ```
 */
export class ModelCatilla extends modelOf({ requests: TallyRequests }) {
  declare static readonly instance: ModelCatilla;

  override readonly tables = [
    'catillaRef',
    'catillaIntensifyRef',
    'catillaQualityRef',
    'catillaConfigRef',
    'composeRef',
  ] as const;
  readonly setting = settingsOf('catillaConfigRef');

  private readonly tallyOf = onePerRecord(Catilla);

  get catillaList(): Catilla[] {
    return DI.CacheMgr.getTlCmdCatillaVO().map(record => this.tallyOf(record));
  }

  getCatillaVo(id: Int64): Catilla | undefined {
    const record = DI.CacheMgr.getCmdCatillaVO(id);
    return record && this.tallyOf(record);
  }

  /** For `sort`: the best tallies first. */
  readonly catillaSortFun = (left: Catilla, right: Catilla): number =>
    (right.catillaRef?.quality ?? 0) - (left.catillaRef?.quality ?? 0) ||
    right.data.intensify - left.data.intensify ||
    (right.data.refine?.times ?? 0) - (left.data.refine?.times ?? 0) ||
    right.refId - left.refId;

  // ---- What can be done

  /** Whether a hero with these stars can carry one. */
  checkOpen(heroStar: number): boolean {
    const fromStar = this.setting('heroStarLimit');
    return DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.catilla, false) && heroStar >= fromStar;
  }

  /** Whether a hero's tally can rise a level now. */
  checkRedCatilla(id: Int64, heroStar: number): boolean {
    const tally = this.checkOpen(heroStar) && this.getCatillaVo(id);
    const next = tally && this.nextLevel(tally.data);
    return !!next && DI.ModelMgr.ModelBag.checkGoodsEnough(next.cost);
  }

  /** Whether a better tally than the hero's lies in the bag. */
  checkCanUpCatilla(heroId: Int64, heroStar: number): boolean {
    if (!this.checkOpen(heroStar)) return false;
    const all = DI.CacheMgr.getTlCmdCatillaVO();
    const worn = all.find(({ monsterId }) => monsterId === heroId);
    return all.some(
      ({ monsterId, refId, intensify }) =>
        !monsterId && (!worn || refId > worn.refId || (refId === worn.refId && intensify > worn.intensify)),
    );
  }

  /** What can be made of a tally. */
  checkCanCompound(id: Int64): RefRow<'composeRef'> | undefined {
    const tally = this.getCatillaVo(id);
    const recipes = tally ? DI.Ref.RefMgrcomposeRef.getTlRef('type', tallyRecipe) : [];
    return recipes.find(({ consumeGoods }) => consumeGoods.some(({ refId }) => refId === tally?.refId));
  }

  /** The next level of a tally; nothing at the highest of its quality. */
  nextLevel({ refId, intensify }: Pick<CmdCatillaVO, 'refId' | 'intensify'>) {
    const quality = this.qualityOf(refId);
    if (!quality || intensify >= quality.intensify) return undefined;
    const columns = ['intensify', 'quality'] as const;
    return DI.Ref.RefMgrcatillaIntensifyRef.getRef(columns, intensify + 1, quality.refId);
  }

  // ---- What they give

  /** How far tallies of a kind can rise, and how many random attributes they have. */
  qualityOf(refId: number): RefRow<'catillaQualityRef'> | undefined {
    const kind = DI.Ref.RefMgrcatillaRef.getRef('refId', refId);
    return DI.Ref.RefMgrcatillaQualityRef.getRef('refId', kind?.quality);
  }

  /** What a kind gives at a level, without its random attributes. */
  getBaseProps(refId: number, intensify: number): AttributeEffect[] {
    const kind = DI.Ref.RefMgrcatillaRef.getRef('refId', refId);
    return kind ? summedEffects(baseEffects(bonusSources.rows, kind, intensify)) : [];
  }

  /** The level that opens the place for a random attribute; 0 for one that none does. */
  getUnlockIntensityLv(place: number): number {
    const places = Object.entries(this.setting('randPropsInfo'));
    return Number(places.find(([, opened]) => opened === place)?.[0] ?? 0);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelCatilla: ModelCatilla;
  }
}
