/*
 * Shows a piece next to what it can become, with the gain and the cost, and sends the request to
 * raise or recast it. `refresh` derives the targets, the choice and the cost from the piece's
 * current id and then redraws everything. Choosing a tab redraws just the target side, and changes
 * of items or the player just the cost. After a success the popup stays open and refreshes, so
 * several stars can be gained in a row.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { canPay, showNeed } from '#app/game/hero/gear/gear-cost';
import { showNext } from '#app/game/hero/gear/gear-gain';
import { playGlow } from '#app/game/hero/gear/gear-slot';
import type { Goods } from '#app/ref/row-shapes';
import { equipmentEffects } from '#app/utils/attributes/fight-power-property';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Equip } from './equip';
import { showSuit } from './show-suit';

/** Popup to raise the stars of a red piece, or to change the suit of a piece with all stars. */
export class EquipUpgrade extends GameLayerProxy<Equip> {
  override getUIClass = () => LayerEquipUpgrade;
  override getUrl = () => 'ui://装备天命工坊/组件_装备进阶';
}

class LayerEquipUpgrade extends GameLayer<EquipUpgrade> {
  override readonly closesForOthers = true;
  override readonly tables = ['equipmentSuitRef', 'equipmentGradeRef', 'equipmentRecastRef'] as const;

  /** Ids that the piece can be changed into. */
  private targets: readonly number[] = [];
  /**
   * Index into `targets`. `refresh` must update both together, or the index could point to a
   * different piece.
   */
  private chosen = 0;
  private cost: readonly Goods[] = [];

  override init(): void {
    const { com } = this;
    com.tm('list_suit', List).init(this, this.showTab, this.choose);
    // Both buttons share one handler, which picks the request by `isRecast`.
    for (const name of ['btn_grade', 'btn_recast']) com.tm(name).setClick(this.raise, this);
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.UPDATE_EQUIP, this.refresh);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCost);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCost);
  }

  private get piece(): Equip {
    return this.proxy.initParams;
  }

  /**
   * Evaluated anew at each use, because raising the last star turns a piece from one that can be
   * upgraded into one that can be recast.
   */
  private get isRecast(): boolean {
    return DI.ModelMgr.ModelEquip.getCanEquipReset(this.piece.itemRefId);
  }

  private refresh(): void {
    const { com, piece } = this;
    // The piece may have been sold or used up while the popup was open. Then there is nothing left
    // to raise.
    if (!DI.ModelMgr.ModelEquip.getEquipVo(piece.uniqueId)) {
      this.unload();
      return;
    }
    const grade = DI.Ref.RefMgrequipmentGradeRef.getRef('refId', piece.itemRefId);
    const recast = DI.Ref.RefMgrequipmentRecastRef.getRef('refId', piece.itemRefId);
    // Must be read before `targets` is replaced. On the first call `targets` is empty, so this is
    // undefined and the choice becomes index 0.
    const wanted = this.targets[this.chosen];
    // A recast row takes precedence and can offer several targets, while a grade row has a single
    // one. The cost below follows the same precedence and doesn't depend on the chosen target.
    this.targets = recast?.targetRefIds ?? (grade ? [grade.targetRefId] : []);
    // Keeps the player's choice when other equipment changes.
    this.chosen = Math.max(this.targets.indexOf(wanted), 0);
    this.cost = (recast ?? grade)?.cost ?? [];
    com.setSelectedPage('类型', this.isRecast ? '重铸' : '进阶');
    this.showPiece(1, piece.itemRefId);
    this.showTarget();
    this.showCost();
  }

  private showPiece(at: 1 | 2, refId: number): void {
    const cell = this.com.tm(`com_icon${at}`, ViewGoods);
    cell.updateByRefId(refId);
    cell.showTips = true;
    this.com.tm(`lb_desc${at}`).text = FW.G_W(factsOf(refId).name);
  }

  private showTarget(): void {
    const { com, piece } = this;
    const target = Equip.preview(this.targets[this.chosen]);
    // `showTab` compares each index with `chosen`, so updating the list also moves the selection
    // mark.
    com.tm('list_suit', List).update(this.targets);
    this.showPiece(2, target.itemRefId);
    const [now, next] = [piece, target].map(({ ref }) => (ref ? equipmentEffects(ref) : []));
    showNext(com.tm('list_next', List), now, next);
    com.setSelectedPage('套装', showSuit(com.tm('组件_套装属性'), target));
  }

  private showTab(index: number, row: Component, refId: number): void {
    const suit = DI.Ref.RefMgrequipmentSuitRef.getRef('refId', Equip.preview(refId).ref?.suitRefId);
    row.tm('title').text = FW.G_W(suit?.name ?? '');
    row.setSelectedPage('选中', index === this.chosen);
  }

  private choose(index: number): void {
    this.chosen = index;
    this.showTarget();
  }

  private showCost(): void {
    const { com } = this;
    // The controls are numbered from 1, so the first cost goes to `icon1` and `文本_消耗1`.
    for (const [at, goods] of this.cost.entries()) {
      showNeed(com.tm(`icon${at + 1}`), com.tm(`文本_消耗${at + 1}`), goods);
    }
  }

  private async raise(): Promise<void> {
    // Without enough materials no request is sent.
    if (!canPay(this.cost)) return;
    const { ModelEquip } = DI.ModelMgr;
    const { uniqueId } = this.piece;
    const target = this.targets[this.chosen];
    const isDone = await this.askOnce(() =>
      this.isRecast
        ? ModelEquip.CmdEquipmentRecastReqMsg(uniqueId, target)
        : ModelEquip.CmdEquipmentGradeReqMsg(uniqueId, target),
    );
    // A refused request yields undefined, and the popup keeps showing the old state.
    if (!isDone) return;
    this.refresh();
    DI.CtrlMgr.CtrlAudio.playSound('sound_star');
    // After `refresh` the first cell holds the raised piece, so the glow belongs there and not on
    // the target.
    void playGlow(this.com.tm('com_icon1', ViewGoods));
  }
}
