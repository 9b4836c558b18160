/*
 * Sells extra hero slots in a dialog that stays hidden until the price of the next purchase is
 * known. `showPrice` asks the server how many purchases were made, finds the price row of the next
 * one, fills in the labels and reveals the dialog. A successful purchase runs it again, so the
 * dialog moves on to the next price or closes when no row is left.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { eActivityCopyPrice } from '#app/enum/shop';
import { RequestMonsterBuyMaxCountInfo } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Label } from '#platform/ui/label';

/** Dialog that sells slots for heroes, and links to dismissing heroes. */
export class HeroBoxAdd extends GameLayerProxy {
  override getUIClass = () => LayerHeroBoxAdd;
  override getUrl = () => 'ui://武将/组件_武将_扩充格子';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroBoxAdd extends GameLayer<HeroBoxAdd> {
  override readonly tables = ['gamePriceRef'] as const;

  override init(): void {
    const { com } = this;
    com.visible = false;
    com.tm('btn_cancel').setClick(this.unload, this);
    com.tm('btn_sure').setClick(this.buy, this);
    com.tm('按钮_回收').setClick(this.openRecycling, this);
    void this.showPrice();
  }

  /** Loads the price of the next purchase, then shows the dialog. */
  private async showPrice(): Promise<void> {
    const bought = await DI.Net.send(new RequestMonsterBuyMaxCountInfo());
    // The dialog can be closed while the request is pending, and its components must not be
    // touched after that.
    if (!this.isValid) return;
    const type = eActivityCopyPrice.MONSTER_CARD_LIMIT;
    // Purchases are numbered from 1 in the table: after 2 purchases, the row with time 3 holds the
    // next price. Without such a row the limit is reached and a tip says so, while a missing
    // response closes the dialog without a tip.
    const row = DI.Ref.RefMgrgamePriceRef.getRef(['type', 'time'], type, (bought?.number ?? 0) + 1);
    if (!bought || !row) {
      this.unload();
      if (bought) DI.showTipFW('已达到购买上限');
      return;
    }
    const [{ refId, number }] = row.cost;
    const { maxMonsterCount = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    const count = `${DI.CacheMgr.getTlCmdHero().length}/${maxMonsterCount}`;
    this.com.tm('lb_room').text = `${FW.G_W('已有武将')} ${count}`;
    this.com.tm('lb_cost', Label).setVar('cost', number).flushVars();
    this.com.tm('img_res').icon = DI.ModelMgr.ModelBag.getResIconById(refId);
    this.com.visible = true;
  }

  /** Buys once for the displayed price, as the next one is higher. */
  private async buy(): Promise<void> {
    await this.askOnce(async () => {
      if (await DI.ModelMgr.ModelHero.cmdMonsterAddMaxCountReqMsg()) await this.showPrice();
    });
  }

  private async openRecycling(): Promise<void> {
    const recruiting = await DI.CtrlMgr.getCtrlSummon();
    if (recruiting?.summon.isLoad) recruiting.summon.unload();
    void DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.HERO_BACK);
  }
}
