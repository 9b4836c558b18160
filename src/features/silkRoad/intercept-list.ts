/*
 * Lists caravans that can be robbed and leads from a row to the attack. Entering the layer asks
 * the server for the list, and the answer comes back as an event that fills the virtual list from
 * the model. The button of a row then leads to one of three results: the offer of another attempt,
 * a hint that the caravan is gone, or the caravan's own screen.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdSilkCamel } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showTrader } from './caravans/show-trader';
import { askToBuyIntercept, interceptTables, lootFrom, robberyAttempts } from './intercepts';

/** List of caravans that the player can rob. */
export class SilkRoadAtkList extends GameLayerProxy {
  override getUIClass = () => LayerSilkRoadAtkList;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_丝路列表';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSilkRoadAtkList extends GameLayer<SilkRoadAtkList> {
  override readonly tables = interceptTables;
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showTarget);
    this.com.tm('btn_refresh').setClick(this.callRefresh, this);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SILK_ATK_LIST_RETURN, this.updateView);
    this.listen(DI.DIEvent, DIEventType.SILK_INFO_RETURN, this.updateChallengeTimes);
    this.updateChallengeTimes();
    // Must come after the listeners above, so that the answer can't arrive unheard.
    this.callRefresh();
  }

  private callRefresh(): void {
    void DI.ModelMgr.ModelSilk.cmdSilkCamelListCSReqMsg();
  }

  private updateView(): void {
    this.updateChallengeTimes();
    this.com.tm('list', List).update(DI.ModelMgr.ModelSilk.tlCamel ?? []);
  }

  private updateChallengeTimes(): void {
    const { left } = robberyAttempts();
    this.com.tm('lb_times').text = String(left);
    this.com.setSelectedIndex('次数', left > 0 ? 0 : 1);
  }

  private showTarget(_index: number, row: Component, caravan: CmdSilkCamel): void {
    showTrader(row, caravan);
    // A level without a row in the table gives an empty list of loot instead of an error.
    showGoods(
      row.tm('list', List),
      lootFrom(DI.Ref.RefMgrsilkCamelRef.getRef('level', caravan.camelLevel)?.reward ?? []),
    );
    // A virtual list reuses its rows, so the button is bound again to the caravan that the row
    // shows now.
    row.tm('btn_atk').setClick(() => this.callAtk(caravan));
  }

  private callAtk(caravan: CmdSilkCamel): void {
    // Attempts are checked first, so a player without them gets the offer even if the caravan has
    // already gone. `endTime` is in seconds: at 1,000,000 ms a caravan with `endTime` 1000 counts
    // as gone.
    if (robberyAttempts().left <= 0) {
      askToBuyIntercept();
    } else if (TimeUtil.now() / 1000 >= caravan.endTime) {
      DI.showTipFW('商队已消失,请刷新');
    } else {
      DI.CtrlMgr.CtrlsilkRoad!.silkRoadCamelInfo.load(caravan);
      this.unload();
    }
  }
}
