/*
 * Shows a siege as three paged lists, of attackers, defenders and past battles, and keeps them
 * current while the screen is open. One request fetches a page of each list; `load` stores the
 * answer, corrects pages that no longer exist and hands it to `show`. A timer, changes to the
 * player's armies and the page buttons all lead back to `load`. The countdown runs separately,
 * once a second, from the city data in the model. Support and retreat check their conditions here
 * and then open the same window for choosing an army.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { CityInfoType } from '#app/enum/city-info';
import { CmdCityStatus } from '#app/generated/enums';
import type {
  CmdCityBattleRecord,
  CmdCityCSPlayerItem,
  CmdCityPlayerListCSRspMsg,
} from '#app/generated/messages';
import { RequestGetBattleReport } from '#app/generated/requests';
import { TimeUtil } from '#app/utils/time-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ownArmiesIn } from '../own-armies';
import { showFighters } from '../show-fighters';
import { heroesOf } from './heroes-of';

/** City under siege, by its `refId`: the armies of both sides, and their latest battles. */
export class CaptureCityBattle extends GameLayerProxy<number> {
  override getUIClass = () => LayerCaptureCityBattle;
  override getUrl = () => 'ui://攻城掠地2/组件_攻城掠地2_城池交战';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Milliseconds between two requests of the lists. Armies meet every few seconds. */
const refreshInterval = 10_000;

/** Size and selected page of the three lists: attackers, defenders, battles. */
const newPages = () => [
  { size: 3, page: 1 },
  { size: 3, page: 1 },
  { size: 3, page: 1 },
];

/** Maximum number of heroes shown of an army. More would be too small. */
const maxHeroes = 3;

class LayerCaptureCityBattle extends GameLayer<CaptureCityBattle> {
  /**
   * Index 0 is the attackers, 1 the defenders and 2 the battles. `pageCounts` and the numbered
   * page headers follow this order, so the three must be changed together.
   */
  private readonly pages = newPages();
  private answer: CmdCityPlayerListCSRspMsg | undefined;

  override init(): void {
    const { com } = this;
    com.tm('按钮_撤退').setClick(this.retreat, this);
    com.tm('按钮_支援').setClick(this.support, this);
    // The headers are numbered from 1 and the lists from 0, so the list at index 0 belongs to
    // `组件_页签1`.
    for (const at of this.pages.keys()) {
      const header = com.tm2(`组件_页签${at + 1}`);
      header.tm('btn_left').setClick(() => this.turn(at, -1));
      header.tm('btn_right').setClick(() => this.turn(at, 1));
    }
    com.tm('list_attack', List).initVirtualList(this, showPlayer);
    com.tm('list_defend', List).initVirtualList(this, showPlayer);
    com.tm('list_report', List).initVirtualList(this, this.showFight);
  }

  override enter(): void {
    this.listen(DI.ModelMgr.ModelCaptureCity, CityInfoType.formationInfoChange, this.load);
    this.listen(DI.Net, 'reconnectOK', this.unload);
    this.toolSet.addTimer(1000, this.showTime, this);
    this.toolSet.addTimer(refreshInterval, this.load, this);
    // Both are called at once because the timers would otherwise leave the screen empty for their
    // first interval.
    this.showTime();
    void this.load();
  }

  private async load(): Promise<void> {
    const [attack, defence, fights] = this.pages;
    const answer = await DI.ModelMgr.ModelCaptureCity.requestCityBattleInfo(
      this.proxy.initParams,
      attack.page,
      attack.size,
      defence.page,
      defence.size,
      fights.page,
      fights.size,
    );
    // The screen may have been closed while the request was under way. Its components mustn't be
    // touched then.
    if (!answer || !this.isValid) return;
    // Stored before the check below, because `pageCounts` reads the totals from this field.
    this.answer = answer;
    // Armies may have left since the last request: returns to the last page that still exists.
    const [beyond] = this.pages.filter(({ page }, list) => page > Math.max(this.pageCounts[list], 1));
    if (!beyond) return this.show(answer);
    // With page 3 selected and 2 pages left, the page becomes 2 and the lists are requested again.
    // An empty list has a count of 0 but stays on page 1, so it doesn't cause another request. One
    // list is corrected per round, and the repeated call finds the next.
    beyond.page = Math.max(this.pageCounts[this.pages.indexOf(beyond)], 1);
    await this.load();
  }

  private get pageCounts(): number[] {
    const { atkTotalPageNum = 0, defTotalPageNum = 0, recordTotalPageNum = 0 } = this.answer ?? {};
    return [atkTotalPageNum, defTotalPageNum, recordTotalPageNum];
  }

  private turn(list: number, pages: number): void {
    const page = this.pages[list].page + pages;
    // Going back is limited by page 1 alone. Going forward needs a known page count, so before the
    // first answer, when the counts are 0, the button does nothing.
    if (page < 1 || (pages > 0 && page > this.pageCounts[list])) return;
    this.pages[list].page = page;
    void this.load();
  }

  private show(answer: CmdCityPlayerListCSRspMsg): void {
    const { com } = this;
    const { atkCmdCityCamp, defCmdCityCamp } = answer;
    com.setSelectedPage('战况', atkCmdCityCamp ? '交战' : '平息');
    // Camps count from 1 and the pages of the controller from 0: camp 1 selects page 0.
    if (atkCmdCityCamp) com.tm('组件_阵营标签_攻').setSelectedIndex('阵营', atkCmdCityCamp.camp - 1);
    if (defCmdCityCamp) com.tm('组件_阵营标签_守').setSelectedIndex('阵营', defCmdCityCamp.camp - 1);
    for (const [at, { page }] of this.pages.entries()) {
      com.tm2(`组件_页签${at + 1}`).tm('text_page').text = `${page}/${this.pageCounts[at]}`;
    }
    com.setSelectedPage('攻军', answer.atkCmdCityCSPlayerItem.length > 0);
    com.setSelectedPage('守军', answer.defCmdCityCSPlayerItem.length > 0);
    com.setSelectedPage('战报', answer.cmdCityBattleRecord.length > 0);
    com.tm('list_attack', List).update(answer.atkCmdCityCSPlayerItem);
    com.tm('list_defend', List).update(answer.defCmdCityCSPlayerItem);
    com.tm('list_report', List).update(answer.cmdCityBattleRecord);
  }

  private showTime(): void {
    const { statusEndTime = 0 } = DI.ModelMgr.ModelCaptureCity.getCityInfoById(this.proxy.initParams) ?? {};
    // `statusEndTime` is in seconds and the clock in milliseconds. Rounding up shows 12.3
    // remaining seconds as 13, and 0 never appears: the text is blank once the time is over or the
    // city is unknown.
    const left = Math.ceil(statusEndTime - TimeUtil.now() / 1000);
    this.com.tm('文本_倒计时').text = left > 0 ? String(left) : '';
  }

  // ---- Past battles

  private showFight(_index: number, row: Component, fight: CmdCityBattleRecord): void {
    row.tm('text_name1').text = fight.atkPlayerName;
    row.tm('text_name2').text = fight.defPlayerName;
    row.tm('text_time').text = TimeUtil.time2String2_(fight.time * 1000);
    row.setSelectedIndex('胜方', fight.atkWin ? 0 : 1);
    row.tm('btn_replay').setClick(() => this.replay(fight.battleId));
  }

  private async replay(battleId: string): Promise<void> {
    const request = new RequestGetBattleReport({ battleId });
    const answer = await this.askOnce(() => DI.ModelMgr.ModelCaptureCity.askGroup(request));
    if (!answer?.report) return;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report, justWatch: true });
    // The player may have closed the screen while the report was loading, so it is unloaded here
    // only if it still exists.
    if (this.isValid) this.unload();
  }

  // ---- The player's armies

  private support(): void {
    if (!this.answer) return;
    const { ModelCaptureCity } = DI.ModelMgr;
    const { camp, formationInfo = [] } = ModelCaptureCity;
    const { atkCmdCityCamp, defCmdCityCamp } = this.answer;
    const fights = camp === atkCmdCityCamp?.camp || camp === defCmdCityCamp?.camp;
    // An army counts as free if the city where it stands has the status `Normal`. One army is
    // enough, and without any army data the result is false.
    const isIdle = formationInfo.some(
      ({ cityRefId }) => ModelCaptureCity.getCityInfoById(cityRefId)?.status === CmdCityStatus.Normal,
    );
    // The camp is checked first, so a player whose camp takes no part gets that reason even if he
    // has no free army either.
    if (!fights) DI.showTipFW('非参战双方无法支援战场');
    else if (!isIdle) DI.showTipFW('当前没有空闲部队，无法支援');
    else this.chooseArmy();
  }

  private retreat(): void {
    // The window is the same as for support, so it is opened only if an army of the player is in
    // this city. Otherwise there would be nothing to withdraw.
    if (ownArmiesIn(this.proxy.initParams).length) this.chooseArmy();
    else DI.showTipFW('您当前没有部队在该城池，无需撤退');
  }

  private chooseArmy(): void {
    DI.CtrlMgr.CtrlCaptureCity!.openLayerCaptureCityAttack(this.proxy.initParams);
  }
}

function showPlayer(_index: number, row: Component, army: CmdCityCSPlayerItem): void {
  row.tm('text_name').text = army.player?.name ?? '';
  const heroes = heroesOf(army);
  const others = heroes.length - maxHeroes;
  // Virtual lists reuse their rows, so the text is also cleared when nothing is hidden. Five
  // heroes give three portraits and "+2"; three heroes give an empty text.
  row.tm('text_more').text = others > 0 ? `+${others}` : '';
  showFighters(row.tm('list_hero', List), heroes.slice(0, maxHeroes));
}
