/*
 * Base for dialogs that list refunded goods and ask for agreement to a reset. Subclasses supply
 * the text, the goods and the action, while `init` fills the dialog and wires its buttons.
 */
import { GameLayer, type GameLayerProxy } from '#app/base/game-layer';
import type { Goods } from '#app/ref/row-shapes';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import { List } from '#platform/ui/list';

/** Address of the shared design. */
export const returnDialogUrl = 'ui://武将/组件_武将_返还';

/** Dialog that confirms a reset and shows what is refunded. */
export abstract class ReturnDialog<Params> extends GameLayer<GameLayerProxy<Params>> {
  override readonly closesForOthers = true;

  protected abstract readonly text: string;

  /** Returns the refunded goods. */
  protected abstract goodsOf(params: Params): readonly Goods[];

  /**
   * Runs after the dialog is unloaded, so an implementation should work from `params` and not from
   * the components.
   */
  protected abstract agree(params: Params): Promise<unknown>;

  override init(params: Params): void {
    const { com } = this;
    com.tm('lb_desc').text = FW.G_W(this.text);
    const list = com.tm('list', List);
    list
      .of(ViewGoods)
      .init(this, (_index, cell, { refId, number }: Goods) => cell.updateByRefId(refId, number));
    list.update(this.goodsOf(params));
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(() => {
      // Closes before the request starts, so a second tap can't send it again. The result isn't
      // awaited here.
      this.unload();
      void this.agree(params);
    });
  }
}
