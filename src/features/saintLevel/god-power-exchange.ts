/*
 * Lets the player pick a target power in a second dialog and a source power in the list, then set
 * an amount with a slider and exchange them. The target arrives as an event, the source by a
 * click, and both paths end in `resetSlider`, so the amount starts from 0 after either choice.
 * `choose` keeps the amount in range, and `convert` sends the request only when `missing` finds
 * nothing left to select.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { factsOf } from '#app/widgets/goods/goods-facts';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Slider } from '#platform/ui/slider';
import { exchangeRate, godPowers, showGodPower } from './god-powers';
import { SelectGodPower } from './select-god-power';

/** Exchanges one god power for another. Opened with the id of the shown saint. */
export class GodPowerExchange extends GameLayerProxy<number> {
  override getUIClass = () => LayerGodPowerExchange;
  override getUrl = () => 'ui://祭神/组件_祭神_神力转化';
  override GetIsGameLayer = () => true;
}

class LayerGodPowerExchange extends GameLayer<GodPowerExchange> {
  override readonly tables = ['saintConfigRef'] as const;

  /** Selected powers; 0 while nothing is selected. */
  private _targetRefId = 0;
  private _consumeRefId = 0;
  /**
   * Units of the source power spent for 1 of the target; `init` replaces the initial 1 with the
   * configured rate.
   */
  private _proportion = 1;
  private slider!: Slider;
  private list!: List;

  override init(): void {
    const { com } = this;
    this._proportion = exchangeRate();
    com.tm('lb_proportion').text = `${this._proportion}:1`;
    this.list = com.tm('list', List);
    this.list.init(this, this.showPower, this.choosePower);
    this.slider = com.tm('sli_convert', Slider);
    this.slider.setOn('changed', this.showNumber, this);
    com.tm('btn_reduce').setClick(() => this.choose(this.slider.value - 1));
    com.tm('btn_add').setClick(() => this.choose(this.slider.value + 1));
    com.tm('btn_max').setClick(() => this.choose(this.slider.max));
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_convert').setClick(this.convert, this);
    for (const name of ['btn_select', 'item']) {
      com.tm(name).setClick(() => this.proxy.addPanel(SelectGodPower));
    }
    // Has to come last, since it uses the list, the slider and the rate that are set above.
    this.begin();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.GOD_POWER_SELECT, this.showTarget);
  }

  /** Resets the selection. */
  private begin(): void {
    this._consumeRefId = 0;
    this.list.update(godPowers());
    // Clears the highlight along with `_consumeRefId`, so the list doesn't show a source that is
    // no longer selected.
    this.list.selectedIndex = -1;
    this.showTarget(0);
  }

  private showTarget(refId: number): void {
    const { com } = this;
    this._targetRefId = refId;
    com.setSelectedPage('selected', refId > 0);
    com.tm('btn_convert').enabled = refId > 0;
    // An id of 0 has no item to look up, so only the page and the button change then.
    if (refId) {
      com.tm('item', ViewGoods).updateByRefId(refId);
      com.tm('lb_name').text = FW.G_W(factsOf(refId).name);
      com.tm('lb_select_num').text = String(DI.ModelMgr.ModelBag.getBagItemNum(refId));
    }
    this.resetSlider();
  }

  // ---- Source

  private showPower(_index: number, row: Component, refId: number): void {
    showGodPower(row, refId, this._proportion);
  }

  private choosePower(_index: number, _row: Component, refId: number): void {
    // The source must pay for at least 1 of the target. At a rate of 10, owning 9 is refused: the
    // id goes back to 0 and the row loses its highlight.
    const isEnough = DI.ModelMgr.ModelBag.getBagItemNum(refId) >= this._proportion;
    this._consumeRefId = isEnough ? refId : 0;
    if (!isEnough) this.list.selectedIndex = -1;
    this.resetSlider();
  }

  // ---- Amount

  private resetSlider(): void {
    const { _consumeRefId, _proportion } = this;
    const owned = _consumeRefId ? DI.ModelMgr.ModelBag.getBagItemNum(_consumeRefId) : 0;
    // Rounds down to whole units: 25 owned at a rate of 10 allow 2, and 5 are left over. Without a
    // source the maximum is 0.
    this.slider.max = Math.floor(owned / _proportion);
    this.choose(0);
  }

  private choose(number: number): void {
    // The buttons may ask for one step too far: with a maximum of 2, adding to 2 gives 3, which is
    // cut back to 2, and reducing 0 gives 0.
    this.slider.value = Math.min(Math.max(number, 0), this.slider.max);
    this.showNumber();
  }

  private showNumber(): void {
    const { value } = this.slider;
    this.com.tm('lb_num').text = String(value);
    this.com.tm('lb_consume_num').text = String(value * this._proportion);
  }

  private async convert(): Promise<void> {
    const { _targetRefId, _consumeRefId, slider } = this;
    const missing = this.missing;
    if (missing) {
      DI.showTipFW(missing);
      return;
    }
    const answer = await DI.ModelMgr.ModelSaintLevel.cmdGodPowerExchange(
      _targetRefId,
      slider.value,
      _consumeRefId,
    );
    // Without an answer the selection stays as it was, so the player can try again.
    if (!answer) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    // The layer may have been closed during the request. The reward is shown regardless, but the
    // widgets are touched only while they exist.
    if (this.isValid) this.begin();
  }

  /** Returns what the player still has to select, or an empty text. */
  private get missing(): string {
    const { _targetRefId, _consumeRefId, slider } = this;
    // Equal ids mean either the same power twice or, when both are 0, that nothing is selected.
    // This test comes first so that the two below deal with just one missing choice.
    if (_targetRefId === _consumeRefId) return _targetRefId ? '不可同神力转换' : '请选择需要转化的神力';
    if (!_consumeRefId) return '请指定需要消耗的神力';
    if (!_targetRefId) return '请指定需要转化的神力';
    return slider.value ? '' : '数量不能为0';
  }
}
