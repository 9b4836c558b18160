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
 * Knows what can be done with precious beads, and asks the server for it. The beads themselves are records:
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

  /** Those of some orders and types. Nothing stands for all of them. */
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

  /** What an enhancement could use up for a bead, one of those that it takes. */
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

  /** Beads as what is used up, for screens of other features. */
  readonly materials = beadMaterials;

  /** Those that become better ones when the player wants it done with all of them, and what that costs besides. */
  get beadsToCompound(): { beads: CmdPreciousBeadVO[]; cost: Goods[] } {
    const groups = groupsToCompound(DI.CacheMgr.getTlCmdPreciousBeadVO(), bead => this.kindOf(bead));
    const costs = groups.flatMap(([first]) => this.kindOf(first)?.compoundCost ?? []);
    return { beads: groups.flat(), cost: Utils.mergeGoods(costs) };
  }

  // ---- What can be done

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
   * Tells, perhaps later, whether there is something to do about the beads of a hero. Of one who can't have any it
   * tells nothing.
   *
   * @param force - asks the server even when it has told of him before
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
