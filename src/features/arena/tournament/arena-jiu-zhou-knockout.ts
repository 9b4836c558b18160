/*
 * Fills the bracket tab, which has one page for the rounds within a group and one for the last
 * four players. The buttons change the page or the group, and each change ends in a request to the
 * model. Drawing is separate from asking: it happens when `JIUZHOU_KNOCKOUT_INFO` brings an
 * answer, and the round of that answer decides which view is filled.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdJiuZhouBattleKnockout, CmdJiuZhouKnockoutRspMsg } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { openCard } from './open-card';
import { showStage } from './show-stage';

/** Bracket of the knockout rounds. */
export class ArenaJiuZhouKnockout extends GameTabProxy {
  override getUIClass = () => TabArenaJiuZhouKnockout;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_淘汰赛';
}

const groups = ['A组', 'B组', 'C组', 'D组'];

/** Views of the bracket. `round` is the last round of their matches, by which they are requested. */
const groupView = { page: '32强', size: 32, round: 9, matches: 7 };
const lastView = { page: '4强', size: 4, round: 11, matches: 3 };
/**
 * From this round on, the tab opens on the last four: round 10 selects `lastView`, while round 9
 * keeps the view held by the tab.
 */
const lastFour = 10;
/**
 * Value of the stage's `reward` while battles are fought.
 */
const fighting = 3;

class TabArenaJiuZhouKnockout extends GameTab<ArenaJiuZhouKnockout> {
  private view = groupView;
  private group = 0;

  override init(): void {
    const { com } = this;
    com.tm('btn_32').setClick(() => this.choose(groupView));
    com.tm('btn_4').setClick(() => this.choose(lastView));
    com.tm('btn_left').setClick(() => this.turn(-1));
    com.tm('btn_right').setClick(() => this.turn(1));
  }

  override enter(): void {
    showStage(this, () => this.ask());
    // Must be registered before `choose`, which sends the first request: its answer arrives only
    // through this event.
    this.listen(DI.DIEvent, DIEventType.JIUZHOU_KNOCKOUT_INFO, this.show);
    const { round = 0 } = DI.ModelMgr.ModelArenaJiuZhou.stageInfo ?? {};
    this.choose(round >= lastFour ? lastView : this.view);
  }

  private choose(view: typeof groupView): void {
    this.view = view;
    this.com.setSelectedPage('状态', view.page);
    this.ask();
  }

  private turn(step: number): void {
    // Adding the length keeps the index from going negative: a step of -1 from 0 gives (0 - 1 + 4)
    // % 4 = 3, the last group.
    this.group = (this.group + step + groups.length) % groups.length;
    this.ask();
  }

  private ask(): void {
    this.com.tm('lb_group').text = FW.G_W(groups[this.group]);
    // The request counts groups from 1, the array from 0.
    void DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouKnockoutReqMsg(this.view.round, this.group + 1);
  }

  private show(round: number, answer: CmdJiuZhouKnockoutRspMsg): void {
    const { com } = this;
    const matches = answer.tlCmdJiuZhouBattleKnockout;
    com.setSelectedPage('数据', !!matches.length);
    // Looks up the view by the answered round rather than `this.view`, since the player may have
    // switched pages in the meantime. An unknown round draws no matches.
    const view = [groupView, lastView].find(view => view.round === round);
    if (!matches.length || !view) return;
    com.setSelectedPage('状态', view.page);
    // Counts up to the size of the view, not of the answer, so that places without a match are
    // cleared, too. The names run from `32_1` to `32_7` and from `4_1` to `4_3`.
    for (let at = 0; at < view.matches; at++) this.showMatch(`${view.size}_${at + 1}`, matches[at], answer);
    if (view === lastView) this.showChampion(matches[view.matches - 1]);
  }

  private showMatch(
    name: string,
    match: CmdJiuZhouBattleKnockout | undefined,
    stage: CmdJiuZhouKnockoutRspMsg,
  ): void {
    const { com } = this;
    const sides = [
      ['l', 1, match?.leftName],
      ['r', 2, match?.rightName],
    ] as const;
    for (const [side, win, fighter = ''] of sides) {
      // `win` is 1 for the left side and 2 for the right one. Without a match or a result, neither
      // side is marked.
      const isWinner = match?.win === win;
      com.tm(`com_${name}_${side}`).visible = isWinner;
      const plate = com.tm(`com_name_${name}_${side}`);
      plate.tm('lb_name').text = fighter;
      plate.setSelectedPage('胜利', isWinner);
    }
    com.tm(`btn_${name}`).setClick(() => {
      if (match?.reportId) void DI.ModelMgr.ModelArenaJiuZhou.cmdGetBattleReport(match.reportId);
      else DI.showTipFW(isOn(match, stage) ? '该场次还没结束' : '该场次还没开始');
    });
  }

  private showChampion(final: CmdJiuZhouBattleKnockout | undefined): void {
    const head = this.com.tm('com_icon_champion', ViewNewPlayerHeadItem);
    head.visible = !!final?.win;
    if (!final?.win) return;
    void head.updateHead2(final.avatar, final.avatarFrameId);
    head.setClick(() => openCard(final.win === 1 ? final.leftId : final.rightId));
  }
}

/**
 * Tells whether a match without a report is being fought: its round has come and the stage is in
 * its battle phase. A match of round 9 in stage round 9 with `reward` 2 hasn't begun.
 */
function isOn(match: CmdJiuZhouBattleKnockout | undefined, stage: CmdJiuZhouKnockoutRspMsg): boolean {
  return !!match && match.round <= stage.round && stage.reward === fighting;
}
