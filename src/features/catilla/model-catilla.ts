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

/** `type` of the recipes for tallies. */
const tallyRecipe = 7;

/**
 * The player's tiger tallies, their attributes, and the requests that change them.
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

  /** Compare function for `sort`: the best tallies come first. */
  readonly catillaSortFun = (left: Catilla, right: Catilla): number =>
    (right.catillaRef?.quality ?? 0) - (left.catillaRef?.quality ?? 0) ||
    right.data.intensify - left.data.intensify ||
    (right.data.refine?.times ?? 0) - (left.data.refine?.times ?? 0) ||
    right.refId - left.refId;

  // ---- Possible upgrades

  /** Whether tallies are unlocked, and a hero with this number of stars can wear one. */
  checkOpen(heroStar: number): boolean {
    const fromStar = this.setting('heroStarLimit');
    return DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.catilla, false) && heroStar >= fromStar;
  }

  /** Whether a hero's tally has a next level that the player can pay for. */
  checkRedCatilla(id: Int64, heroStar: number): boolean {
    const tally = this.checkOpen(heroStar) && this.getCatillaVo(id);
    const next = tally && this.nextLevel(tally.data);
    return !!next && DI.ModelMgr.ModelBag.checkGoodsEnough(next.cost);
  }

  /** Whether the bag has a better tally than the hero's. */
  checkCanUpCatilla(heroId: Int64, heroStar: number): boolean {
    if (!this.checkOpen(heroStar)) return false;
    const all = DI.CacheMgr.getTlCmdCatillaVO();
    const worn = all.find(({ monsterId }) => monsterId === heroId);
    return all.some(
      ({ monsterId, refId, intensify }) =>
        !monsterId && (!worn || refId > worn.refId || (refId === worn.refId && intensify > worn.intensify)),
    );
  }

  /** Returns the recipe that uses tallies of this kind. */
  checkCanCompound(id: Int64): RefRow<'composeRef'> | undefined {
    const tally = this.getCatillaVo(id);
    const recipes = tally ? DI.Ref.RefMgrcomposeRef.getTlRef('type', tallyRecipe) : [];
    return recipes.find(({ consumeGoods }) => consumeGoods.some(({ refId }) => refId === tally?.refId));
  }

  /** Returns the next level of a tally. `undefined` at the highest level of its quality. */
  nextLevel({ refId, intensify }: Pick<CmdCatillaVO, 'refId' | 'intensify'>) {
    const quality = this.qualityOf(refId);
    if (!quality || intensify >= quality.intensify) return undefined;
    const columns = ['intensify', 'quality'] as const;
    return DI.Ref.RefMgrcatillaIntensifyRef.getRef(columns, intensify + 1, quality.refId);
  }

  // ---- Attributes

  /** Returns the maximum level of a kind, and its number of random attributes. */
  qualityOf(refId: number): RefRow<'catillaQualityRef'> | undefined {
    const kind = DI.Ref.RefMgrcatillaRef.getRef('refId', refId);
    return DI.Ref.RefMgrcatillaQualityRef.getRef('refId', kind?.quality);
  }

  /** Returns the attributes of a kind at a level, without the random ones. */
  getBaseProps(refId: number, intensify: number): AttributeEffect[] {
    const kind = DI.Ref.RefMgrcatillaRef.getRef('refId', refId);
    return kind ? summedEffects(baseEffects(bonusSources.rows, kind, intensify)) : [];
  }

  /** Returns the level that unlocks a random attribute, by the attribute's number. 0 if none does. */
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
