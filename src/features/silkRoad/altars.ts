/*
 * Shows the two altars with their offerings and the progress of their incense, and in a second
 * window the list of bonuses. The index of an altar in the altars table is used throughout: for
 * its button, in requests, in towerInfo and as the argument of the tips window. Donating only
 * sends a request; the main window redraws from ModelSilk when SILK_TOWER_INFO arrives.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { Blessing, Offering } from '#app/ref/rows/silk-road';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { silkSetting } from './settings';

/**
 * The order matters, because the position is the index sent to the server and used to read
 * towerInfo.
 */
const altars = [
  { page: '日坛', key: 'btn_altar0', title: '日坛香火', effect: '抵达收益' },
  { page: '月坛', key: 'btn_altar1', title: '月坛香火', effect: '拦截收益' },
] as const;

/** Two altars. Incense that players burn there earns a bonus for all caravans. */
export class SlikRoadTower extends GameLayerProxy {
  override getUIClass = () => LayerSlikRoadTower;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_祭坛';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSlikRoadTower extends GameLayer<SlikRoadTower> {
  override readonly tables = ['silkConfigRef'] as const;
  override readonly closesForOthers = true;

  private chosen = 0;

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(this, this.showOffering);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.SILK_TOWER));
    com.tm('btn_tips').setClick(() => DI.CtrlMgr.CtrlsilkRoad!.silkRoadTowerTips.load(this.chosen));
    for (const [at, { key }] of altars.entries()) com.tm(key).setClick(() => this.choose(at));
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SILK_TOWER_INFO, this.show);
    // Asks for both altars, not just the chosen one, because each button shows its own badge.
    for (const at of altars.keys()) void DI.ModelMgr.ModelSilk.cmdSilkWorshipInfoReqMsg(at);
    this.choose(0);
  }

  private choose(at: number): void {
    this.chosen = at;
    this.show();
  }

  private show(): void {
    const { com, chosen } = this;
    const { towerInfo } = DI.ModelMgr.ModelSilk;
    // An altar's badge is on while it has offerings left; before its data has loaded it is off.
    for (const [at, { key }] of altars.entries()) {
      com.tm(key).setSelectedPage('红点', !!towerInfo?.[at]?.times);
    }
    com.setSelectedPage('祭坛', altars[chosen].page);
    com.tm('lb_title').text = FW.G_W(altars[chosen].title);
    com.tm('list', List).update(silkSetting('worshipOfferings'));
    // Until the altar's info has arrived, the window shows 0/0 and no incense.
    const { times = 0, totalTimes = 0, cmdSilkWorship } = towerInfo?.[chosen] ?? {};
    com.tm('lb_times').text = `${times}/${totalTimes}`;
    showIncense(com.tm('progress', ProgressBar), cmdSilkWorship?.exp ?? 0);
  }

  private showOffering(_index: number, card: Component, { refId, name, cost, reward }: Offering): void {
    card.tm('lb_name').text = FW.G_W(name);
    // The cell shows just the first item of the reward.
    fillCell(card.tm('com_icon'), reward[0]);
    DI.ModelMgr.ModelBag.setResIcon(card.tm('icon_cost'), cost.refId, false);
    card.tm('lb_cost').text = BigNum.shortNumNew(cost.number);
    card.tm('btn_donate').setClick(() => this.donate(refId));
  }

  private donate(refId: number): void {
    const { chosen } = this;
    const { ModelSilk } = DI.ModelMgr;
    // Stops only at exactly 0. While the info hasn't loaded, times is undefined and the request is
    // sent, leaving the decision to the server.
    if (ModelSilk.towerInfo?.[chosen]?.times === 0) DI.showTipFW('今日供奉次数已用完');
    else void ModelSilk.cmdSilkWorshipDonateReqMsg(chosen, refId);
  }
}

/** Shows the progress to the next bonus. */
function showIncense(bar: ProgressBar, incense: number): void {
  const steps = silkSetting('worshipBlessings');
  // The goal is the first step above the current incense. With steps at 100 and 300, incense of
  // 100 already aims at 300. Past the last step the goal stays there: 350 gives a full bar with
  // the text 350/300. The steps must be in ascending order and not empty.
  const goal = (steps.find(step => step.incense > incense) ?? steps.at(-1)!).incense;
  bar.max = goal;
  bar.value = Math.min(incense, goal);
  bar.text = `${incense}/${goal}`;
}

/** Lists the bonuses of an altar. Opened with its index, 0 or 1. */
export class SilkRoadTowerTips extends GameLayerProxy<number> {
  override getUIClass = () => LayerSilkRoadTowerTips;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_祭坛提示';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerSilkRoadTowerTips extends GameLayer<SilkRoadTowerTips> {
  override readonly tables = ['silkConfigRef'] as const;

  override init(altar: number): void {
    // Read once when the window opens, so the marks don't follow incense burnt later.
    const burnt = DI.ModelMgr.ModelSilk.towerInfo?.[altar]?.cmdSilkWorship?.exp ?? 0;
    const list = this.com.tm('list', List);
    list.init(undefined, (_index, row: Component, { incense, bonus }: Blessing) => {
      row.tm('lb_need').text = `${FW.G_W('香火')}${incense}`;
      row.tm('lb_effect').text = `${FW.G_W(altars[altar].effect)}+${bonus}%`;
      // A step counts as reached at exactly its amount, in line with bonusOf, which also includes
      // equality.
      row.setSelectedPage('达成', burnt >= incense);
    });
    list.update(silkSetting('worshipBlessings'));
  }
}
