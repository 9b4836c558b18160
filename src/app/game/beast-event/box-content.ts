/*
 * Lists the goods it's given in the shared goods widget and unloads on the confirm button; it
 * sends nothing to the server, and a concrete subclass has to supply the event.
 */
import { GamePanel } from '#app/base/game-panel';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { List } from '#platform/ui/list';
import { BeastPanel } from './panel';

/** Panel with the contents of a box that isn't unlocked yet. */
export abstract class BoxContent extends BeastPanel<readonly Goods[]> {
  override getUIClass = () => PanelBoxContent;
}

class PanelBoxContent extends GamePanel<BoxContent> {
  override init(goods: readonly Goods[]): void {
    showGoods(this.com.tm('list', List), goods);
    this.com.tm('btn_sure').setClick(this.unload, this);
  }
}
