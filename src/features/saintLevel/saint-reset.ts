/*
 * Two dialogs that show what a reset would refund and carry it out when confirmed. The shared base
 * class does the work for both; the subclasses choose the kind of reset, and the one for prayer
 * adds a fee. Opening a dialog asks for a preview, and confirming checks the fee, closes the
 * dialog and sends the real request.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { SaintResetType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { List } from '#platform/ui/list';

/** Resets prayer to a saint, for a price. Opened with the saint's id. */
export class ResetPray extends GameLayerProxy<number> {
  override getUIClass = () => LayerResetPray;
  override getUrl = () => 'ui://祭神/组件_祭神_祈福重置';
  override GetIsGameLayer = () => true;
}

/** Resets a saint's sublimation, free of charge. Opened with the saint's id. */
export class ResetSublimation extends GameLayerProxy<number> {
  override getUIClass = () => LayerResetSublimation;
  override getUrl = () => 'ui://祭神/组件_祭神_升华重置';
  override GetIsGameLayer = () => true;
}

abstract class SaintReset extends GameLayer<GameLayerProxy<number>> {
  protected abstract readonly kind: SaintResetType;

  /**
   * Undefined means free of charge, and `reset` then skips its check of the player's goods.
   */
  protected get fee(): Goods | undefined {
    return undefined;
  }

  override init(refId: number): void {
    const { com } = this;
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_ture').setClick(() => this.reset(refId));
    void this.showRefund(refId);
  }

  private async showRefund(refId: number): Promise<void> {
    const list = this.com.tm('list', List);
    // Empties the list first, so that nothing is shown as a refund until the preview arrives.
    showGoods(list, []);
    const answer = await DI.ModelMgr.ModelSaintLevel.cmdPreviewPrayOrSublimation(refId, this.kind);
    // The player may close the dialog before the answer comes, and its list must not be touched
    // after that.
    if (this.isValid) showGoods(list, answer?.reward?.tlCmdGoods);
  }

  private async reset(refId: number): Promise<void> {
    if (this.fee && !DI.ModelMgr.ModelBag.checkGoodsEnough([this.fee])) {
      DI.showTipFW('数量不足');
      return;
    }
    // Closes before the request, so the button can't be tapped a second time while the answer is
    // pending. The reward below doesn't need the dialog.
    this.unload();
    const answer = await DI.ModelMgr.ModelSaintLevel.cmdResetPrayOrSublimation(refId, this.kind);
    if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }
}

class LayerResetPray extends SaintReset {
  override readonly tables = ['saintConfigRef'] as const;
  protected override readonly kind = SaintResetType.level;

  protected override get fee(): Goods {
    // The setting is a list of goods; its first entry is both the price shown and the one checked.
    return DI.Ref.setting('saintConfigRef', 'saintLevelResetting')[0];
  }

  override init(refId: number): void {
    const { com, fee } = this;
    DI.ModelMgr.ModelBag.setResIcon(com.tm('icon'), fee.refId, false);
    com.tm('lb_consume').text = String(fee.number);
    super.init(refId);
  }
}

class LayerResetSublimation extends SaintReset {
  protected override readonly kind = SaintResetType.rank;
}
