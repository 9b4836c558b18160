/*
 * Runs the main layer of the pass, with a header and two tabs that share one record of purchases.
 * Setup draws the header from cached values, and entering the layer subscribes to changes and
 * requests the record. Each answer is stored, handed to the selected tab and used to redraw the
 * header. No tab is opened before the first answer, because the tabs need the record to tell
 * whether the pass has been bought.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CityInfoType } from '#app/enum/city-info';
import { NormalInfoType } from '#app/enum/help-text';
import { RechargeType } from '#app/enum/recharge';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { ProgressBar } from '#platform/ui/progress-bar';
import { hasPass, passLevel, passPoints } from './pass-state';
import { CityBattlePassReward } from './tab-city-battle-pass-reward';
import { CityBattlePassTask } from './tab-city-battle-pass-task';

/** Pass of the war: its level, its rewards, and the tasks that raise it. It restarts every Monday. */
export class CaptureCityBattlePass extends GameLayerProxy {
  override getUIClass = () => LayerCaptureCityBattlePass;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_攻城战令_主界面';
  override getSortOrder = () => LayerOrder.OneLevel;
}

/**
 * The position of an entry is also its page in the controller '类型', so the order here must match
 * the layout.
 */
const tabs = [
  { button: 'btn_reward', title: '奖励预览', tab: CityBattlePassReward },
  { button: 'btn_task', title: '积分任务', tab: CityBattlePassTask },
];

class LayerCaptureCityBattlePass extends GameLayer<CaptureCityBattlePass> {
  override readonly tables = [
    'cityPointLevelRef',
    'rechargeTypeRef_3001',
    'taskRef_52',
    'taskRef_53',
    'taskRef_54',
  ] as const;
  override readonly closesForOthers = true;

  /** The player's purchases of the pass. */
  private rechargeInfo: CmdRechargeTypeInfo | undefined;

  override init(): void {
    const { com, proxy } = this;
    for (const [at, { button, title, tab }] of tabs.entries()) {
      proxy.addTab(tab);
      com.tm2(button).title = FW.G_W(title);
      com.tm2(button).setClick(() => this.turnTo(at));
    }
    // Only marks the first button. Its tab opens in showTab, once the purchases have arrived.
    this.markTab(0);
    const { CtrlNormal, CtrlCaptureCity } = DI.CtrlMgr;
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.gongchengluedizhanling));
    com.tm('btn_buyLv').setClick(() => CtrlCaptureCity!.openLayerCaptureCityBattlePassBuyLv());
    com.tm('btn_unlock').setClick(() => CtrlCaptureCity!.openLayerCaptureCityBattlePassBuy());
    // There is no purchase record yet, so the header starts in the state of a player without the
    // pass.
    this.showHeader();
  }

  override enter(): void {
    const { com } = this;
    const { RDCaptureCityBattlePass, RDCaptureCityBattlePassTaskDay, RDCaptureCityBattlePassTaskWeek } =
      RedDotType;
    showBadge(this, com.tm('btn_reward'), RDCaptureCityBattlePass);
    showBadge(this, com.tm('btn_task'), RDCaptureCityBattlePassTaskDay, RDCaptureCityBattlePassTaskWeek);
    this.listen(DI.Net, 'CmdPayBC', this.requestInfo);
    this.listen(DI.Net, 'CmdTaskTakeRewardRspMsg', this.requestInfo);
    // Bought levels change the header and the rewards that can be claimed, so they take the same
    // path as payments and claimed tasks.
    this.listen(DI.ModelMgr.ModelCaptureCity, CityInfoType.battlePassLvChange, this.requestInfo);
    this.listen(DI.Net, 'reconnectOK', this.unload);
    // Daily tasks restart every day, and the whole pass on Mondays.
    this.whenDayBegins(this.requestInfo);
    void this.requestInfo();
  }

  private async requestInfo(): Promise<void> {
    const { ModelRechargeFund } = DI.ModelMgr;
    const type = ModelRechargeFund.getRechargeRefIdByType(RechargeType.cityPoint);
    const answer = await ModelRechargeFund.CmdRechargeTypeInfoReqMsg(type);
    // The layer can be closed while the request is under way. Without an answer the previous
    // record stays in use.
    if (!answer || !this.isValid) return;
    this.rechargeInfo = answer.info;
    // Runs even if the tab is already open: switching to it again passes on the new record, which
    // makes an initialised tab refresh itself.
    this.showTab();
    this.showHeader();
  }

  private turnTo(page: number): void {
    // A tap on the current tab would only repeat its refresh.
    if (page === this.com.tmc('类型').selectedIndex) return;
    this.markTab(page);
    this.showTab();
  }

  private markTab(page: number): void {
    this.com.setSelectedIndex('类型', page);
    for (const [at, { button }] of tabs.entries()) {
      this.com.tm2(button).setSelectedPage('选中', at === page);
    }
  }

  private showTab(): void {
    const { tab } = tabs[this.com.tmc('类型').selectedIndex];
    // Before the first answer a tap moves only the mark. The answer then opens whichever tab is
    // marked by that time.
    if (this.rechargeInfo) this.proxy.switchTab(tab)?.setRechargeInfo(this.rechargeInfo);
  }

  private showHeader(): void {
    const { com } = this;
    const level = passLevel();
    const points = passPoints();
    // The table must have a row for the current level, level 0 included, since a missing row would
    // throw here.
    const { point } = DI.Ref.RefMgrcityPointLevelRef.getRef('level', level)!;
    com.setSelectedPage('购买', hasPass(this.rechargeInfo));
    com.tm('text_lv').text = String(level);
    com.tm('text_progress').text = `${points}/${point}`;
    // 30 of 120 points fill a quarter of the bar. 150 of 120 would give 1.25 and is cut to 1.
    com.tm('progress', ProgressBar).value = Math.min(points / point, 1);
    const [first, last] = [1, 7].map(day => TimeUtil.time2StringNo(TimeUtil.getWeekDay(TimeUtil.now(), day)));
    com.tm('text_day').text = `${first}-${last}`;
  }
}
