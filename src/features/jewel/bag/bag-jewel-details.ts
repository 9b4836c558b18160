/*
 * Shows a bead either as a kind or as one the player owns, with the power that a hero would gain
 * from it. `bead` is looked up in the cache at each use, so after a cache change `show` redraws
 * the whole popup from current data. The buttons send requests and leave the lock state and the
 * slot to the records that come back. An owned bead lists its own attributes, while a kind lists
 * just the fixed one from `ofKind`.
 */
import { GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showCell } from '#app/game/bag/item-cell';
import { GoodsPopup } from '#app/game/bag/popups/goods-popup';
import { powerGain, showPowerGain } from '#app/game/hero/gear/gear-gain';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import { closeIfOpen } from '#app/utils/close-if-open';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { aptitudesOf, type BeadAptitude, compareAptitudes, showAptitude } from '../aptitudes';
import { beadMaterials, beads } from '../bead-kind';
import { openFirstGuard } from '../guard/open-first-guard';
import { classOf } from '../hero-classes';

export interface JewelDetailParams {
  /** `refId` shows a kind of bead, `uid` a bead that the player owns. */
  refId?: number;
  uid?: Int64;
  /** Whether to show buttons to lock, take apart and put on the bead. */
  showBtn?: boolean;
  /** Hero and slot that the bead could be put into. */
  heroId?: Int64;
  slot?: number;
  /** Called after the bead was put into the slot. */
  callBack?(beadId: Int64): void;
}

/** Details of a bead. */
export class BagJewelDetails extends GameLayerProxy<JewelDetailParams> {
  override getUIClass = () => LayerBagJewelDetails;
  override getUrl = () => 'ui://宝珠/组件_宝珠_详情';
}

class LayerBagJewelDetails extends GoodsPopup<JewelDetailParams> {
  override readonly tables = [
    'preciousBeadRef',
    'preciousBeadAttributeRef',
    'preciousBeadConfigRef',
  ] as const;

  private get bead(): CmdPreciousBeadVO | undefined {
    return DI.CacheMgr.getCmdPreciousBeadVO(this.shown.uid ?? 0);
  }

  /**
   * The kind of the owned bead wins over `refId`, which is used when there is no `uid` or the
   * cache doesn't have that bead. With neither, the result is 0.
   */
  protected override refIdOf({ uid = 0, refId = 0 }: JewelDetailParams): number {
    return DI.CacheMgr.getCmdPreciousBeadVO(uid)?.beadRefId ?? refId;
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdPreciousBeadVO', () => {
      // An owned bead can disappear while its details are open, for example when it is taken
      // apart. Without this check, the popup would go on as if it showed a kind.
      if (this.shown.uid && !this.bead) this.unload();
      else this.show();
    });
  }

  protected override show(): void {
    const { com, bead, shown } = this;
    const refId = this.refIdOf(shown);
    const facts = factsOf(refId);
    showCell(com, refId, facts, { cell: 'com_icon' });
    if (bead) com.tm('com_icon', ViewGoods).updateByVO(bead);
    com.tm('lb_name').text = FW.G_W(facts.name);
    com.tm('lb_desc').text = FW.G_W(facts.desc);
    com.tm('lb_score').text = bead
      ? StringUtil.format(FW.G_W('评分：{0}'), bead.score)
      : FW.G_W(facts.actsOn);
    this.showGain();
    const list = com.tm('list', List);
    list.init(this, this.showRow);
    list.update(bead ? aptitudesOf(bead).sort(compareAptitudes) : ofKind(refId));
    list.fitContent();
    com.setSelectedPage('按钮', !!bead && !!shown.showBtn);
    com.tm('btn_lock').text = FW.G_W(bead?.lock ? '解锁' : '锁定');
    // One request serves both directions: `requestLockJewel` reads the cached lock state and asks
    // for the opposite.
    com.tm('btn_lock').setClick(() => bead && DI.ModelMgr.ModelJewel.requestLockJewel(bead.beadUniqueId));
    com.tm('btn_resolve').setClick(this.resolve, this);
    com.tm('btn_put_on').setClick(this.putOn, this);
  }

  /** Shows the power that the hero would gain from the bead. */
  private showGain(): void {
    const { com, bead, shown } = this;
    const hero = DI.CacheMgr.getCmdMonsterVO(shown.heroId ?? 0);
    // A worn bead has a slot other than 0 and gets no gain, since the comparison is meant for a
    // free bead and a known hero.
    const isOffered = !!hero && !!bead && !bead.slot;
    com.tm('lb_gain').visible = isOffered;
    if (!isOffered) return;
    const place = { hero, slot: shown.slot ?? 0 };
    showPowerGain(com.tm('lb_gain'), powerGain(hero, beads.heroWith(place, bead)));
  }

  private showRow(_index: number, row: Component, aptitude: BeadAptitude): void {
    showAptitude(row, aptitude, classOf(DI.CacheMgr.getCmdMonsterVO(this.shown.heroId ?? 0)));
  }

  // ---- Actions

  private resolve(): void {
    const { bead } = this;
    // A worn or locked bead gives a message here instead of the question. Without an owned bead,
    // neither branch runs.
    const obstacle = bead && beadMaterials.obstacle?.(bead);
    if (obstacle) {
      DI.showTipFW(obstacle);
    } else if (bead) {
      askBeforeLoss(beadMaterials, [bead], () =>
        DI.ModelMgr.ModelJewel.requestResolveJewel(bead.beadUniqueId),
      );
    }
  }

  /** Puts the bead into the given slot. Without one, opens the slots of the first hero who can have beads. */
  private async putOn(): Promise<void> {
    const { bead } = this;
    // The parameters are read before the wait below, so `callBack` is still at hand after the
    // popup has closed.
    const { heroId = 0, slot, callBack } = this.shown;
    const hero = DI.CacheMgr.getCmdMonsterVO(heroId);
    if (!bead) return;
    if (hero && slot) {
      // A failed request gives `undefined`, which leaves the popup open and skips `callBack`. The
      // popup may also have been closed during the wait, hence the check of `isValid` before
      // unloading.
      if (!(await beads.putOn({ hero, slot }, bead))) return;
      if (this.isValid) this.unload();
      callBack?.(bead.beadUniqueId);
    } else if (openFirstGuard()) {
      // Both the popup and the bag close once the slots have opened, otherwise both stay.
      this.unload();
      closeIfOpen(DI.CtrlMgr.CtrlBag.BagMain);
    }
  }
}

/** Returns the attributes that all beads of a kind have. The others are random. */
function ofKind(refId: number): BeadAptitude[] {
  const kind = DI.Ref.RefMgrpreciousBeadRef.getRef('refId', refId);
  const row = DI.Ref.RefMgrpreciousBeadAttributeRef.getRef('refId', kind?.fixedAttributeRefId);
  if (!kind || !row) return [];
  // The fixed value grows by the same amount with each stage: a base of 100, stage 2 and 15 per
  // stage give 100 + 2 * 15 = 130.
  const value = row.fixedVal + kind.enhanceStage * kind.enhanceAddFixedVal;
  return [{ attributeRefId: row.refId, attributeValue: value, attributeState: 1, row }];
}
