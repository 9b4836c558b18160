/*
 * Lists the vice generals that fit a hero's camp and aren't worn yet, and assigns the chosen one.
 * A click only marks a vice general, while the button sends the request. The screen closes on the
 * event that reports the assignment, not when the button is pressed. Changes to the vice general
 * records rebuild the list while it is open.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ShopPage2 } from '#app/enum/shop';
import { closeIfOpen } from '#app/utils/close-if-open';
import {
  BtnLongTabOrClickType,
  ViewBtnLongTabOrClick,
} from '#app/widgets/choices/view-btn-long-tab-or-click';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import type { AssistantMonster } from './assistant-monster';
import { ViewFuJiangItem } from './view-fu-jiang-item';

/** Lets the player assign a vice general to a hero. Lists free ones of the hero's camp. */
export class AssistantMonsterListPutOn extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerAssistantMonsterListPutOn;
  override getUrl = () => 'ui://武将副将/组件_武将副将_选择副将';
}

class LayerAssistantMonsterListPutOn extends GameLayer<AssistantMonsterListPutOn> {
  override readonly closesForOthers = true;

  /**
   * Unique id of the marked vice general, or 0 while none is marked.
   */
  private chosenId: Int64 = 0;

  override init(): void {
    const { com } = this;
    // The renderer has to be set before `updateList` at the end of this method fills the list.
    com.tm('list', List).initVirtualList(this, this.showGeneral);
    com.tm('按钮_选择').setClick(this.putOn, this);
    com.tm('按钮_前往').setClick(this.goShopping, this);
    this.updateList();
  }

  override enter(): void {
    // `putOn` doesn't close the screen itself, so a failed request leaves the choice open for
    // another try.
    this.listen(DI.DIEvent, DIEventType.ASSISTANTMONSTER_PutOn, this.unload);
    this.listen(DI.CacheMgr.changed, 'CmdAssistantMonsterVO', this.updateList);
  }

  private updateList(): void {
    const { com } = this;
    const { ModelAssistantMonster, ModelHero } = DI.ModelMgr;
    const hero = DI.CacheMgr.getCmdMonsterVO(this.proxy.initParams);
    // Without the hero there is nobody to assign to, so the screen closes.
    if (!hero) {
      this.unload();
      return;
    }
    // A hero record may carry no camp or 0. The camp then comes from the hero's config id.
    const camp = hero.camp || ModelHero.getCampById(hero.monsterRefId);
    // `filter` creates a new array, so sorting it in place doesn't reorder the model's own list.
    const generals = ModelAssistantMonster.tlAssistantMonster
      .filter(({ assistantMonsterRef, hadPutOn }) => assistantMonsterRef.camp === camp && !hadPutOn)
      .sort(ModelAssistantMonster.sort);
    com.setSelectedPage('有无武将', generals.length > 0);
    com.tm('list', List).update(generals);
    this.showCount();
  }

  /**
   * At most one can be marked, so the number is 1 or 0.
   */
  private showCount(): void {
    this.com
      .tm('lb_select', Label)
      .setVar('select', this.chosenId ? 1 : 0)
      .flushVars();
  }

  private showGeneral(
    _index: number,
    cell: Component,
    { uniqueId: uid, refId, level }: AssistantMonster,
  ): void {
    cell.tm('com_icon', ViewFuJiangItem).updateByRefId(refId, level);
    // A virtual list reuses its cells, so the mark is set both ways for each item. Otherwise a
    // scrolled cell could keep the mark of an earlier one.
    cell.setSelectedPage('选中', uid === this.chosenId);
    cell.tm('按钮_长按点击', ViewBtnLongTabOrClick).setEvent(press => {
      // A plain click chooses, and other presses open the details without buttons.
      if (press === BtnLongTabOrClickType.click) this.choose(uid);
      else DI.CtrlMgr.CtrlBag.AssistantMonsterInfo.load({ refId, hideBtn: true, level, uid });
    }, this);
  }

  private choose(id: Int64): void {
    this.chosenId = id;
    this.showCount();
    // Draws the visible cells again, which moves the mark from the old choice to the new one.
    this.com.tm('list', List).refreshVirtualList();
  }

  private putOn(): void {
    const { chosenId } = this;
    const { ModelAssistantMonster } = DI.ModelMgr;
    if (!chosenId) {
      DI.showTipFW('请先选择副将');
    } else {
      // `askOnce` wraps the request so that repeated taps don't send it again while it is pending.
      void this.askOnce(() =>
        ModelAssistantMonster.CmdAssistantMonsterBattleReqMsg(this.proxy.initParams, chosenId),
      );
    }
  }

  private goShopping(): void {
    // The shop controller arrives through a callback. Both hero screens close only after the shop
    // has been shown, so they stay open until then.
    void DI.CtrlMgr.getCtrlShop(shop => {
      shop.showLayerShopMain(ShopPage2.QiQinQiZong);
      this.unload();
      closeIfOpen(DI.CtrlMgr.CtrlHero.AssistantMonsterMain);
    });
  }
}
