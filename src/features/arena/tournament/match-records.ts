/*
 * Shows two lists of the past, bets and matches, in windows built alike. `init` prepares the rows,
 * and `enter` requests the entries and fills the list in reverse order. The rows are drawn by the
 * shared functions of `show-match`, and starting a replay from a row closes the window.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdJiuZhouBattleReport, CmdJiuZhouMyGuess } from '#app/generated/messages';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showGuess, showMatch } from './show-match';

/** The player's past bets. */
export class ArenaJiuZhouGuessRecord extends GameLayerProxy {
  override getUIClass = () => LayerArenaJiuZhouGuessRecord;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_竞猜记录';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** The player's past matches. */
export class ArenaJiuZhouMatchRecord extends GameLayerProxy {
  override getUIClass = () => LayerArenaJiuZhouMatchRecord;
  override getUrl = () => 'ui://擂台/组件_擂台_九州逐鹿_比赛记录';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerArenaJiuZhouGuessRecord extends GameLayer<ArenaJiuZhouGuessRecord> {
  override readonly closesForOthers = true;

  override init(): void {
    // Assumes entries until the answer has come, so that the notice for an empty list doesn't
    // flash up.
    this.com.setSelectedPage('有无', true);
    this.com
      .tm('list_record', List)
      .initVirtualList(this, (_index, row: Component, guess: CmdJiuZhouMyGuess) => {
        showGuess(row, guess, { onReplay: () => this.unload() });
      });
  }

  override async enter(): Promise<void> {
    const answer = await DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouGuessInfoReqMsg(false);
    // If the request fails, the list stays empty, still on the page for entries.
    if (!answer || !this.isValid) return;
    this.com.setSelectedPage('有无', answer.cmdJiuZhouMyGuess.length > 0);
    // Puts the last entry of the answer at the top, working on a copy.
    this.com.tm('list_record', List).update(answer.cmdJiuZhouMyGuess.toReversed());
  }
}

class LayerArenaJiuZhouMatchRecord extends GameLayer<ArenaJiuZhouMatchRecord> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com.setSelectedPage('有无', true);
    // `this` is handed over along with the method, which needs it to close the window.
    this.com.tm('list', List).initVirtualList(this, this.showMatch);
  }

  override async enter(): Promise<void> {
    const answer = await DI.ModelMgr.ModelArenaJiuZhou.CmdJiuZhouBattleInfoReqMsg();
    if (!answer || !this.isValid) return;
    this.com.setSelectedPage('有无', answer.tlCmdJiuZhouBattleReport.length > 0);
    this.com.tm('list', List).update(answer.tlCmdJiuZhouBattleReport.toReversed());
  }

  private showMatch(_index: number, row: Component, match: CmdJiuZhouBattleReport): void {
    // Calls the imported function, not this method of the same name.
    showMatch(row, match, { onReplay: () => this.unload() });
    const { pointsChange } = match;
    // Knockout matches give no points.
    const hasPoints = Object.hasOwn(match, 'pointsChange');
    // A change of 0 still counts as points and shows 不变 with "0"; only a missing field hides the
    // score. A change of 3 shows 改变 with "+3".
    row.setSelectedPage('分数', hasPoints ? (pointsChange > 0 ? '改变' : '不变') : '不显示');
    if (hasPoints) row.tm('lb_score').text = pointsChange > 0 ? `+${pointsChange}` : String(pointsChange);
  }
}
