/*
 * Fills the pack screen through showGiftShop, which the wheels share, giving it the event type and
 * the table luckyStarGiftRef. This happens in enter, so again at each entry.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { showGiftShop } from '../wheels/gift-shop';

/** Packs with lucky stars, which pay for draws. */
export class LuckStarGift extends GameLayerProxy {
  override getUIClass = () => LayerLuckStarGift;
  override getUrl = () => 'ui://福星转盘/组件_福星_礼包';
}

class LayerLuckStarGift extends GameLayer<LuckStarGift> {
  override readonly closesForOthers = true;

  override enter(): void {
    showGiftShop(this, CmdActivityTypeEnum.luckyStar, 'luckyStarGiftRef');
  }
}
