/*
 * Lets the player choose how many souls to forge and shows what the forged ones give. updateView
 * derives the two limits, `_total` and `_canUse`, from the bag and the beasts' level, then
 * preselects the largest possible count. Buttons and dragging both go through `choose`, which
 * keeps the slider and its label in step. After forging, the panel doesn't refresh itself: changed
 * growth or item records trigger updateView.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { type AttributeSum, sumsOf } from '#app/utils/attributes/attribute-sums';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { Slider } from '#platform/ui/slider';
import { attributeName, attributeText } from './show-attributes';

/** Forges souls, which strengthen all beasts. */
export class PetSoul extends GamePanelProxy {
  override getUIClass = () => PanelPetSoul;
  override getUrl = () => 'ui://神兽/组件_神兽_铸魂';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelPetSoul extends GamePanel<PetSoul> {
  override readonly tables = ['magicCubeSoulRef', 'magicCubeLevelRef', 'attributeRef'] as const;

  private slider!: Slider;
  /** Souls in the bag, and souls that the beasts can still take. */
  private _total = 0;
  /**
   * This can be negative, for instance when the level has no row and souls are already forged;
   * maxCount turns that into 0.
   */
  private _canUse = 0;

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(undefined, showGain);
    this.slider = com.tm('组件_滑动条0', Slider);
    this.slider.min = 0;
    this.slider.setOn('changed', this.onDragged, this);
    com.tm('按钮_减').setClick(() => this.choose(this.slider.value - 1));
    com.tm('按钮_加').setClick(() => this.choose(this.slider.value + 1));
    com.tm('按钮_最大').setClick(() => this.choose(this.maxCount));
    com.tm('btn_use').setClick(this.forge, this);
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdMagicCubePlayerInfoVO', this.updateView);
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.updateView);
    this.updateView();
  }

  /**
   * With 10 souls in the bag and room for 3, the result is 3; with an empty bag it is 0.
   */
  private get maxCount(): number {
    return Math.max(Math.min(this._total, this._canUse), 0);
  }

  private updateView(): void {
    const { com } = this;
    const { ModelPet, ModelBag } = DI.ModelMgr;
    const { level = 1, soulLevel = 0 } = DI.CacheMgr.getCmdMagicCubePlayerInfoVO() ?? {};
    const { magicCubeTimes = 0 } = DI.Ref.RefMgrmagicCubeLevelRef.getRef('level', level) ?? {};
    const soul = ModelPet.getSoulItemId();
    this._total = ModelBag.getBagItemNum(soul);
    this._canUse = magicCubeTimes - soulLevel;

    com.tm('lb_used', Label).setVar('now', soulLevel).setVar('total', magicCubeTimes).flushVars();
    // Forged rows are those below the soul level: at soul level 3, rows 0 to 2 count and row 3 is
    // still to come.
    const forged = DI.Ref.RefMgrmagicCubeSoulRef.getRefAll().filter(row => row.level < soulLevel);
    com.setSelectedPage('有无', forged.length > 0);
    com.tm('list', List).update(sumsOf(forged.flatMap(({ effect }) => effect)));
    fillCell(com.tm('item'), { refId: soul, number: this._total });
    com.tm('lb_name').text = FW.G_W(DI.Ref.getItemNameById(soul));
    com.tm('lb_num', Label).setVar('num', this._total).flushVars();
    // The controls depend on the bag alone. With souls but no room left they stay enabled, yet
    // `choose` brings each value back to 0.
    for (const name of ['组件_滑动条0', '按钮_减', '按钮_加', '按钮_最大']) {
      com.tm(name).enabled = this._total > 0;
    }
    this.setMaxNumAuto();
  }

  private setMaxNumAuto(): void {
    // The slider's range has to be updated before its value, since the new count may lie above the
    // old maximum.
    this.slider.max = this.maxCount;
    this.choose(this.maxCount);
  }

  private choose(count: number): void {
    // The label reads the value back from the slider, so it shows the count that `forge` will
    // send.
    this.slider.value = Math.min(Math.max(count, 0), this.maxCount);
    this.com.tm('lb_use', Label).setVar('num', this.slider.value).flushVars();
  }

  private onDragged(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_drag');
    this.choose(this.slider.value);
  }

  private forge(): void {
    const { ModelPet } = DI.ModelMgr;
    const { num, tip } = ModelPet.getSoulLvUp();
    // The chosen count is tested first, so a slider at 0 gives the general message even when
    // getSoulLvUp has a more specific tip.
    if (!this.slider.value) DI.showTipFW('使用数量须大于0');
    else if (!num) DI.showTip(tip);
    else void ModelPet.CmdMagicCubeSoulLevelUpReqMsg(this.slider.value);
  }
}

function showGain(_index: number, row: Component, sum: AttributeSum): void {
  row.tm('lb_n1').text = attributeName(sum.type);
  row.tm('lb_n2').text = attributeText(sum);
}
