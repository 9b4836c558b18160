import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { lossText } from '#app/widgets/ask-before-loss';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

/** Asks whether all beads that can be are to become better ones. Opens with what is then done. */
export class OneKeyCompoundJewel extends GameLayerProxy<() => void> {
  static override __cname = 'OneKeyCompoundJewel';

  override getUIClass = () => LayerOneKeyCompoundJewel;
  override getUrl = () => 'ui://装备天命工坊/组件_宝珠_一键合成';
}

class LayerOneKeyCompoundJewel extends GameLayer<OneKeyCompoundJewel> {
  static override __cname = 'LayerOneKeyCompoundJewel';

  override readonly tables = ['preciousBeadRef'] as const;

  override init(callback: () => void): void {
    const { com } = this;
    const { jewelsToCompound, materials } = DI.ModelMgr.ModelJewel;
    com.tm('lb_desc').text = jewelsToCompound.length
      ? StringUtil.format(
          FW.G_W('将消耗{0}，是否全部合成？'),
          lossText(jewelsToCompound.map(materials.nameOf)),
        )
      : FW.G_W('没有三颗同种的宝珠可以合成');
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => {
      this.unload();
      callback();
    });
  }
}
