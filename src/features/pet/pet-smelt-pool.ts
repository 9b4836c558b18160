import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { ITEM_USE_TYPE } from '#app/enum/goods';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';

/** Melts items into the mana that activates illusions. Opened with the id of the shown illusion. */
export class PetSmeltPool extends GamePanelProxy<number> {
  override getUIClass = () => PanelPetSmeltPool;
  override getUrl = () => 'ui://神兽/组件_神兽_熔炼池';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const [empty, filled] = [0, 1];

class PanelPetSmeltPool extends GamePanel<PetSmeltPool> {
  override readonly tables = ['itemRef_2', 'itemRef_30'] as const;

  /** Number of items in the pool. */
  private count = 0;

  override init(): void {
    this.com.tm('btn_push').setClick(this.putIn, this);
    this.com.tm('btn_do').setClick(this.smelt, this);
    this.putOut();
  }

  private get item() {
    return DI.Ref.getItemRef('useType', ITEM_USE_TYPE.SMELT);
  }

  /** Mana for the items in the pool. */
  private get gain(): Goods {
    const [{ refId, number }] = this.item?.effect ?? [{ refId: 0, number: 0 }];
    return { refId, number: number * this.count };
  }

  private putOut(): void {
    this.count = 0;
    this.com.setSelectedIndex('状态', empty);
    this.showMana();
  }

  private showMana(): void {
    const mana = DI.CacheMgr.getCmdPlayer()?.magicCubeMana ?? 0;
    this.com.tm('lb_num').text = String(mana + this.gain.number);
  }

  /** Puts all items of the bag into the pool. */
  private putIn(): void {
    const { com, item } = this;
    if (!item) return;
    this.count = DI.ModelMgr.ModelBag.getBagItemNum(item.refId);
    if (!this.count) {
      this.showMissing();
      return;
    }
    com.setSelectedIndex('状态', filled);
    fillCell(com.tm('item0'), { refId: item.refId, number: this.count });
    fillCell(com.tm('item1'), this.gain);
    this.showMana();
  }

  /** Empties the pool once the server has melted the items. */
  private async smelt(): Promise<void> {
    const { count, gain, item } = this;
    if (!item || !count) {
      this.showMissing();
      return;
    }
    const isDone = await DI.ModelMgr.ModelPet.CmdMagicCubeIllusionExpReqMsg(
      this.proxy.initParams,
      item.refId,
      count,
      gain.refId,
      gain.number,
    );
    if (isDone && this.isValid) this.putOut();
  }

  private showMissing(): void {
    DI.showTip(`${FW.G_W('缺乏道具:')}${FW.G_W(this.item?.name ?? '')}`);
  }
}
