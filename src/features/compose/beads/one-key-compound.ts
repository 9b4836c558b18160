/*
 * Asks the player to confirm the combination of all suitable beads at once. The question and the
 * state of the confirm button both depend on `beadsToCompound` of the bead model, so an empty set
 * gives an explanation and a disabled button. The layer sends no request itself; the caller does
 * that in the callback.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { lossText } from '#app/widgets/choices/ask-before-loss';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';

/** Asks whether to combine all beads that can be combined. The parameter is called if the player agrees. */
export class OneKeyCompoundJewel extends GameLayerProxy<() => void> {
  override getUIClass = () => LayerOneKeyCompoundJewel;
  override getUrl = () => 'ui://装备天命工坊/组件_宝珠_一键合成';
}

class LayerOneKeyCompoundJewel extends GameLayer<OneKeyCompoundJewel> {
  override readonly tables = ['preciousBeadRef'] as const;

  override init(callback: () => void): void {
    const { com } = this;
    com.tm('lb_desc').text = question();
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').enabled = DI.ModelMgr.ModelJewel.beadsToCompound.beads.length > 0;
    com.tm('btn_sure').setClick(() => {
      // The dialog is told to unload before the callback starts its request.
      this.unload();
      callback();
    });
  }
}

/** Lists everything that the player loses, including the price. */
function question(): string {
  const { beadsToCompound, materials } = DI.ModelMgr.ModelJewel;
  const { beads, cost } = beadsToCompound;
  if (!beads.length) return FW.G_W('没有三颗同种的宝珠可以合成');
  // Each cost becomes a shortened amount directly followed by the item's name.
  const price = cost.map(({ refId, number }) => BigNum.shortNumNew(number) + DI.Ref.getItemNameById(refId));
  const loss = lossText(beads.map(materials.nameOf));
  return StringUtil.format(FW.G_W('将消耗{0}与{1}，是否全部合成？'), loss, price.join('、'));
}
