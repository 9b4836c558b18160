/*
 * Shows the heroes as a list of portraits and, for the selected one, his name, rewards and a
 * button that either fights or sweeps. The rows come from the tables, while the server's answer in
 * `info` tells which souls are won and how many sweeps are left. `refresh` fetches that answer on
 * entry, after a battle report and when a day begins, then redraws through `showSelected`. The
 * button leads to `challenge`, which picks `fight` or `sweep` by the same `isUncleared` that chose
 * its label.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { HeroPortrait } from '#app/game/hero/detail/hero-portrait';
import type { CmdTianMingHunDianInfoRspMsg } from '#app/generated/messages';
import {
  RequestStartBattle,
  RequestTianMingHunDianInfo,
  RequestTianMingHunDianSweep,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showSoul } from './show-soul';

/** Soul hall: the player beats each hero once, then sweeps him a few times a day for rewards. */
export class Tianminghundian extends GameLayerProxy {
  override getUIClass = () => LayerTianminghundian;
  override getUrl = () => 'ui://天命魂殿/组件_天命魂殿';
}

type Soul = RefRow<'tianMingHunDianRef'>;

class LayerTianminghundian extends GameLayer<Tianminghundian> {
  override readonly tables = ['tianMingHunDianRef', 'stageRef_62', 'monsterRef'] as const;
  override readonly closesForOthers = true;

  private portrait!: HeroPortrait;
  private list!: List;
  /**
   * Always one of the table's row objects, since the list marks the selected row by identity.
   */
  private selected!: Soul;
  /** `undefined` until loaded. */
  private info: CmdTianMingHunDianInfoRspMsg | undefined;

  override init(): void {
    const { com } = this;
    const souls = DI.Ref.RefMgrtianMingHunDianRef.getRefAll();
    this.selected = souls[0];
    this.portrait = new HeroPortrait(com);
    this.list = com.tm('list', List);
    this.list.initVirtualList(
      undefined,
      (_index, row: Component, soul: Soul) => {
        showSoul(row.tm('card'), soul.heroId);
        row.setSelectedPage('选中', soul === this.selected);
      },
      (_index, _row, soul: Soul) => this.select(soul),
    );
    this.list.update(souls);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.tianminghundian));
    com.tm('按钮_挑战').setClick(this.challenge, this);
    // Blank until the first answer arrives, so that no wrong number is shown.
    com.tm('文本_次数').text = '';
    this.showSelected();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.REPORT_END_RETURN, this.refresh);
    this.whenDayBegins(this.refresh);
    void this.refresh();
  }

  override release(): void {
    this.portrait.destroy();
  }

  private async refresh(): Promise<void> {
    const answer = await DI.Net.send(new RequestTianMingHunDianInfo());
    // The window may have closed while the request was under way. A failed request keeps the
    // previous `info`.
    if (!answer || !this.isValid) return;
    this.info = answer;
    this.showTimes(answer.leftTimes);
    this.showSelected();
  }

  private showTimes(left: number): void {
    this.com.tm('文本_次数').text = String(left);
  }

  // ---- Selected hero

  private select(soul: Soul): void {
    this.selected = soul;
    // The rows compare themselves with `selected` when they are drawn, so they must be redrawn to
    // move the mark.
    this.list.refreshVirtualList();
    this.showSelected();
  }

  /** Whether the selected hero hasn't been beaten yet. */
  private get isUncleared(): boolean {
    // A soul without an entry counts as not beaten, and so does every soul before `info` is
    // loaded. `challenge` therefore checks `info` first.
    return !this.info?.info.find(({ refId }) => refId === this.selected.refId)?.status;
  }

  private showSelected(): void {
    const { com, selected, isUncleared } = this;
    const { name = '' } = DI.Ref.RefMgrmonsterRef.getRef('refId', selected.heroId) ?? {};
    const stage = DI.Ref.RefMgrstageRef_62.getRef('stageRefId', selected.stageRefId);
    com.tm('按钮_挑战').setSelectedPage('状态', isUncleared ? '挑战' : '扫荡');
    com.tm('name').text = FW.G_W(name);
    this.portrait.show(selected.heroId, 0);
    const rewards = com.tm('list_reward', List);
    // Set up anew at each call, because the renderer closes over this call's `isUncleared`.
    rewards.init(undefined, (_index, row: Component, goods: Goods) => {
      fillCell(row.tm('com_icon'), goods);
      row.setSelectedPage('首次', isUncleared);
    });
    // The first win has its own rewards. A missing stage or reward list empties the list instead
    // of keeping the last hero's cells.
    rewards.update((isUncleared ? stage?.firstReward : stage?.reward) ?? []);
  }

  private challenge(): void {
    // Without the server's answer a beaten hero would look unbeaten and be fought again.
    if (!this.info) return;
    // Kept for the callback below, so that the battle is for the hero who was selected when the
    // button was tapped.
    const soul = this.selected;
    // Resume an unfinished battle first, even against another hero.
    if (this.isUncleared && DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(soul.stageRefId, true)) return;
    if (this.isUncleared) {
      lineUpToFight(this, { refId: FormationType.main, lockType: true }, () => void this.fight(soul));
    } else {
      void this.sweep(soul);
    }
  }

  /**
   * Asks the server for a battle and enters it if the answer has a report. The battle is entered
   * even if the hall has closed meanwhile; just the refresh needs a valid window.
   */
  private async fight({ stageRefId }: Soul): Promise<void> {
    const { type } = DI.Ref.RefMgrfightRef.getRef('key', 'tianminghundian') ?? {};
    const answer = await DI.Net.send(new RequestStartBattle({ stageRefId, type }));
    if (!answer) return;
    if (answer.report) DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
    if (this.isValid) void this.refresh();
  }

  /**
   * Sweeps once per tap. The rewards are shown even after the hall has closed, and the answer
   * brings the new number of sweeps, so no `refresh` is needed.
   */
  private async sweep({ refId }: Soul): Promise<void> {
    const answer = await sendOnce(new RequestTianMingHunDianSweep({ refId, times: 1 }));
    if (!answer) return;
    if (answer.reward) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    if (this.isValid) this.showTimes(answer.leftTimes);
  }
}
