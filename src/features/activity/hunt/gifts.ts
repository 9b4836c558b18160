/*
 * Shows the packs of the treasure hunt by handing its screen to the shared gift shop, along with
 * the event and the name of the table that lists the packs.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { showGiftShop } from '../wheels/gift-shop';

/** Packs for the treasure hunt. */
export class QianKunPocketGift extends GameLayerProxy {
  override getUIClass = () => LayerQianKunPocketGift;
  override getUrl = () => 'ui://乾坤探宝/组件_乾坤探宝_礼包直售';
}

class LayerQianKunPocketGift extends GameLayer<QianKunPocketGift> {
  override readonly closesForOthers = true;

  override enter(): void {
    showGiftShop(this, CmdActivityTypeEnum.universeTreasure, 'huntTreasureGiftRef');
  }
}
