/*
 * Presents the current match with its line-ups, odds and the player's bet, or the list of past
 * bets when there is no match. Data arrives by events: `ask` sends the request and drops its
 * result, and the answer comes back through `JIUZHOU_GUESS_INFO` to `show`. Changed odds are drawn
 * directly, while an accepted bet triggers a new request, since the number of chips bet comes with
 * the answer. When the battle ends, a short timer starts the replay and then refreshes the page.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type {
  CmdGuessGroupBattleIdBC,
  CmdJiuZhouGambling,
  CmdJiuZhouGroupGuess,
  CmdJiuZhouGuessInfoRspMsg,
  CmdJiuZhouMyGuess,
} from '#app/generated/messages';
import { Timer } from '#framework/timer';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { chipCount, chipIcon } from './chips';
import { showLineUp } from './line-up';
import { showGuess } from './show-match';
import { showStage } from './show-stage';

/** The match that all players can bet on. */
export class ArenaJiuZhouGuess extends GameTabProxy {
  override getUIClass = () => TabArenaJiuZhouGuess;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_竞猜';
}

/**
 * Milliseconds between the message that the battle is over and its replay.
 */
const replayDelay = 1000;

class TabArenaJiuZhouGuess extends GameTab<ArenaJiuZhouGuess> {
  override readonly tables = ['jiuZhouOddsRef'] as const;

  /** Replays the battle soon after its end, even if the player has switched to another page by then. */
  private replay: Timer | undefined;

  override init(): void {
    const { com } = this;
    com.tm('btn_guess').setClick(() => {
      DI.CtrlMgr.CtrlArena!.openArenaJiuZhouGuessRecord();
    });
    com.tm('ld_icon').icon = chipIcon();
    com.tm('ld_guess_icon').icon = chipIcon();
    com.tm('list_record', List).initVirtualList(this, (_index, row: Component, guess: CmdJiuZhouMyGuess) => {
      // The type is read for each row as it is drawn, so rows follow the tournament selected at
      // that time.
      showGuess(row, guess, { fightType: fightType() });
    });
  }

  override enter(): void {
    const { CacheMgr, DIEvent } = DI;
    showStage(this, ask);
    this.listen(DIEvent, DIEventType.JIUZHOU_GUESS_INFO, (answer, sign) => {
      // The model raises this event for other callers as well; those passing `sign` as false want
      // the data without redrawing this page.
      if (sign) this.show(answer);
    });
    this.listen(DIEvent, DIEventType.JIUZHOU_ODDS_CHANGE_BC, this.showOdds);
    this.listen(DIEvent, DIEventType.JIUZHOU_Wager, ask);
    this.listen(DIEvent, DIEventType.JIUZHOU_GUESS_REPORT, this.playSoon);
    this.listen(CacheMgr.changed, 'CmdSundriesVO', this.showChips);
    this.showChips();
    // Comes after the listeners, as the answer reaches the page only through its event.
    ask();
  }

  override release(): void {
    // Tied to the release of the page, not to leaving it, so that a replay already due survives a
    // switch to another tab.
    this.replay?.destroy();
  }

  private showChips(): void {
    this.com.tm('lb_num').text = BigNum.shortNumNew(chipCount());
  }

  private show({ cmdJiuZhouGroupGuess: match, cmdJiuZhouMyGuess: guesses }: CmdJiuZhouGuessInfoRspMsg): void {
    const { com } = this;
    const past = guesses.length ? '竞猜记录' : '无数据';
    // A match takes precedence over the history; the list is filled only when there is none.
    com.setSelectedPage('状态', match ? '竞猜中' : past);
    if (match) this.showMatch(match);
    else com.tm('list_record', List).update(guesses);
  }

  private showMatch(match: CmdJiuZhouGroupGuess): void {
    const { com } = this;
    const { leftCmdPlayerInfo: left, rightCmdPlayerInfo: right, cmdGamblingInfo: odds } = match;
    const { reportId, useChip, guessPlayerId, win } = match;
    const formation = com.tm('com_formation', Component);
    com.setSelectedPage('显示战报', !!reportId);
    const replay = formation.tm('btn_battle');
    replay.visible = !!reportId;
    replay.setClick(() => {
      // The button belongs to this `reportId`, so each new answer sets the handler again.
      if (reportId && this.isVisible) void DI.ModelMgr.ModelArenaJiuZhou.cmdGetBattleReport(reportId);
    });
    // Both line-ups are drawn or neither, so the formation never pairs a new fighter with an old
    // one.
    if (left && right) {
      showLineUp(formation, 'up', left, fightType());
      showLineUp(formation, 'down', right, fightType());
    }
    com.tm('lb_guess_num').text = String(useChip);
    const backed = guessPlayerId === odds?.leftId ? '竞猜左' : '竞猜右';
    // `backed` counts only if the player has bet; otherwise it would name the right side for no
    // reason.
    com.setSelectedPage('竞猜', guessPlayerId ? backed : '未竞猜');
    // 0 is undecided and 1 a win of the left side; another value falls outside the array and so
    // means the right side.
    com.setSelectedPage('胜负', ['无', '左'][win] ?? '右');
    this.showOdds(odds);
  }

  private showOdds(odds: CmdJiuZhouGambling | null): void {
    // Null leaves the names, odds and buttons as they were last drawn.
    if (!odds) return;
    const { com } = this;
    const { leftId, leftName, leftOdds, rightId, rightName, rightOdds } = odds;
    com.tm('lb_guess_name_left').text = leftName;
    com.tm('lb_guess_name_right').text = rightName;
    com.tm('lb_odds_left').text = (leftOdds / 1000).toFixed(2);
    com.tm('lb_odds_right').text = (rightOdds / 1000).toFixed(2);
    const rows = DI.Ref.RefMgrjiuZhouOddsRef.getRefAll();
    // The bar's position comes from the table row with exactly this pair of odds. If none matches,
    // the bar keeps its value.
    const row = rows.find(pair => pair.leftOdds === leftOdds && pair.rightOdds === rightOdds);
    // Dividing by one more than the number of rows keeps the bar off its end: in a table of 9
    // rows, id 5 gives 0.5 and id 9 gives 0.9.
    if (row) com.tm('pb', ProgressBar).value = row.id / (rows.length + 1);
    // The handlers capture the odds, so they are set anew with each change; otherwise the bet
    // window would open with outdated ones.
    const open = (playerId: number, playerName: string, odds: number) => () =>
      DI.CtrlMgr.CtrlArena!.openArenaJiuZhouGuessBet({ playerId, playerName, odds });
    com.tm('btn_left_guess').setClick(open(leftId, leftName, leftOdds));
    com.tm('btn_right_guess').setClick(open(rightId, rightName, rightOdds));
  }

  private playSoon({ reportId }: CmdGuessGroupBattleIdBC): void {
    // Visibility is checked when the message arrives and not again when the timer fires, so a
    // player who leaves within that second still gets the replay.
    if (!this.isVisible || !reportId) return;
    // A second message within the delay replaces the first replay instead of starting both.
    this.replay?.destroy();
    const play = () => {
      void DI.ModelMgr.ModelArenaJiuZhou.cmdGetBattleReport(reportId);
      // The battle is over, so the page needs the result and the player's updated bets.
      ask();
    };
    this.replay = Timer.getTimer(play, this, replayDelay);
    this.replay.start();
  }
}

function ask(): void {
  // Relies on the default `sign` of true, without which the page would ignore the answer.
  void DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouGuessInfoReqMsg();
}

/**
 * Read on each call rather than stored, since the player can switch between the two tournaments.
 */
function fightType(): enumBattleType {
  return DI.ModelMgr.ModelArenaJiuZhou.isCrossServer ? enumBattleType.jiuzhoucs : enumBattleType.jiuzhou;
}
