/*
 * Fills one cell with the main prize and a list with the box preview, both taken from the carp
 * settings without a server request.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { goodsTables } from '#app/ref/goods-ranges';
import { fillCell, showGoods } from '#app/widgets/goods/show-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import { carpSetting } from './carp-setting';

/** Preview of the main prize. */
export class FishBigReward extends GamePanelProxy {
  override getUIClass = () => PanelFishBigReward;
  override getUrl = () => 'ui://福利中心/组件_周末锦鲤_锦鲤大奖';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class PanelFishBigReward extends GamePanel<FishBigReward> {
  /**
   * The settings are read in init, so their table has to be loaded by then.
   */
  override readonly tables = ['weekendCarpConfigRef', ...goodsTables()] as const;

  override init(): void {
    // The setting is a list, of which the first entry is shown.
    fillCell(this.com.tm('item'), carpSetting('carpReward')[0]);
    showGoods(this.com.tm('list', List), carpSetting('carpBoxPreview'));
  }
}
