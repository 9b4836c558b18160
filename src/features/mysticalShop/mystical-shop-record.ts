/*
 * Asks the server for the purchases made in the shop labelled `bazaar` and hands them to
 * `showRecords` with a function that words one line. The page of `有无` tells whether there is
 * anything to list; it is set once before the request and again from the answer.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { goodsTables } from '#app/ref/goods-ranges';
import { fullNameOf } from '#app/widgets/goods/goods-facts';
import { showRecords } from '#app/widgets/trade/show-records';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';

/** Log of the player's purchases. */
export class MysticalShopRecord extends GameLayerProxy {
  override getUIClass = () => LayerMysticalShopRecord;
  override getUrl = () => 'ui://神秘商店/组件_神秘商店_购买记录';
}

class LayerMysticalShopRecord extends GameLayer<MysticalShopRecord> {
  override readonly tables = ['shopLabelRef', ...goodsTables()] as const;

  override init(): void {
    // Starts on the page for existing records, and stays there if the request fails.
    this.com.setSelectedPage('有无', true);
    void this.load();
  }

  private async load(): Promise<void> {
    // The shop's id is looked up by key. The row must exist, since it is destructured at once.
    const { id } = DI.Ref.RefMgrshopLabelRef.getRef('key', 'bazaar')!;
    const answer = await DI.ModelMgr.ModelGameCopyExpedition.CmdShopRecordListReqMsg(id);
    if (!answer || !this.isValid) return;
    this.com.setSelectedPage('有无', answer.list.length > 0);
    showRecords(this.com.tm('list', List), answer.list, ({ refId, number }) => {
      // For 3 pieces the line reads `购买了`, then in red the item's full name, ` 3` and `个`.
      return `${FW.G_W('购买了')}[color=#ff4e4e]${fullNameOf(refId)} ${number}${FW.G_W('个')}[/color]`;
    });
  }
}
