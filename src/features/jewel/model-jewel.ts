import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { Utils } from '#app/utils/utils';
import type { Int64 } from '#framework/proto/int64';
import { groupsToCompound } from './bead-groups';
import { beadMaterials } from './bead-kind';
import { BeadRequests } from './bead-requests';

const allOrders = [1, 2, 3, 4, 5, 6];
const allTypes = [1, 2, 3, 4];

/**
 * Client state and requests of precious beads. The beads themselves are records:
 *
 * ```ts
 * const bead = DI.CacheMgr.getCmdPreciousBeadVO(beadUniqueId);
 * const spare = DI.ModelMgr.ModelJewel.getJewelByOrderAndType([1], null, true).filter(isSpare);
 * ```
 */
export class ModelJewel extends modelOf({ requests: BeadRequests }) {
  declare static readonly instance: ModelJewel;

  override readonly tables = [
    'preciousBeadRef',
    'preciousBeadAttributeRef',
    'preciousBeadConfigRef',
    'preciousBeadGuardRef',
  ] as const;

  // ---- The beads of the player

  /**
   * Returns the player's beads of these orders and types. Default: all.
   *
   * @param isNew - leaves out enhanced beads
   */
  getJewelByOrderAndType(
    orders?: readonly number[] | null,
    types?: readonly number[] | null,
    isNew = false,
  ): CmdPreciousBeadVO[] {
    return DI.CacheMgr.getTlCmdPreciousBeadVO().filter(bead => {
      const kind = this.kindOf(bead);
      const isRight = (orders ?? allOrders).includes(kind?.beadOrder ?? 0);
      return isRight && (types ?? allTypes).includes(kind?.type ?? 0) && !(isNew && kind?.enhanceStage);
    });
  }

  /** Returns the beads that could be used up for one part of an enhancement's cost. */
  materialsFor(
    bead: CmdPreciousBeadVO,
    { order, sameType }: Pick<RefRow<'preciousBeadRef'>['beadCost'][number], 'order' | 'sameType'>,
  ): CmdPreciousBeadVO[] {
    const types = sameType ? [this.kindOf(bead)?.type ?? 0] : null;
    return this.getJewelByOrderAndType([order], types, true).filter(
      other => !other.slot && !other.lock && other.beadUniqueId !== bead.beadUniqueId,
    );
  }

  kindOf({ beadRefId }: Pick<CmdPreciousBeadVO, 'beadRefId'>): RefRow<'preciousBeadRef'> | undefined {
    return DI.Ref.RefMgrpreciousBeadRef.getRef('refId', beadRefId);
  }

  /** For screens of other features that use up beads. */
  readonly materials = beadMaterials;

  /** Beads to combine when the player wants to combine all, and the other costs of that. */
  get beadsToCompound(): { beads: CmdPreciousBeadVO[]; cost: Goods[] } {
    const groups = groupsToCompound(DI.CacheMgr.getTlCmdPreciousBeadVO(), bead => this.kindOf(bead));
    const costs = groups.flatMap(([first]) => this.kindOf(first)?.compoundCost ?? []);
    return { beads: groups.flat(), cost: Utils.mergeGoods(costs) };
  }

  // ---- Badges

  /** Whether a bead can be enhanced now. */
  checkJewelCanUp(beadUniqueId: Int64): boolean {
    const bead = beadUniqueId ? DI.CacheMgr.getCmdPreciousBeadVO(beadUniqueId) : undefined;
    const { beadCost = [], itemCost = [] } = (bead && this.kindOf(bead)) ?? {};
    if (!bead || (!beadCost.length && !itemCost.length)) return false;
    const hasBeads = beadCost.every(cost => this.materialsFor(bead, cost).length >= cost.num);
    return hasBeads && itemCost.every(cost => this.isInBag(cost));
  }

  private isInBag({ refId, number }: Goods): boolean {
    return DI.ModelMgr.ModelBag.getBagItemNum(refId) >= number;
  }

  /**
   * Calls back with whether the player can improve something about a hero's beads. Doesn't call back for heroes who
   * can't have beads.
   *
   * @param force - reloads the hero's guard, even if it is cached
   */
  async checkRdShow(heroId: Int64, force: boolean, callback: (isLit: boolean) => void): Promise<void> {
    const hero = heroId ? DI.CacheMgr.getCmdMonsterVO(heroId) : undefined;
    const isOpen = DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.sixiangbaozhu, false);
    if (!isOpen || !hero || hero.star < this.setting('openMonsterStar')) return;
    const guard = (!force && this.knownGuard(heroId)) || (await this.requestHeroJewelInfo(heroId));
    if (!guard) return;
    const isReady = guard.slot.some(
      ({ unlock, beadUniqueId }) => unlock && (!beadUniqueId || this.checkJewelCanUp(beadUniqueId)),
    );
    callback(isReady || DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDJewelExplore]));
  }

  readonly setting = settingsOf('preciousBeadConfigRef');
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelJewel: ModelJewel;
  }
}
