/*
 * Runs one search as a small state machine. The screen opens searching, switch toggles between
 * searching and paused, and refresh redraws the page and sets the timers that suit the state. When
 * the delay ends, match asks the server, and an answer leads through refresh to showMatch, whose
 * countdown ends in fight. The state also decides whether unload is let through, so it has to
 * change before unload is called.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { CmdPeakDuelRaceType } from '#app/generated/enums';
import type { CmdPeakDuelChallengeCSRspMsg } from '#app/generated/messages';
import { LayerOrder } from '#framework/ui/layer-order';
import { Label } from '#platform/ui/label';
import { isTooLate, tooLateText } from './closing-time';
import { showOpponent, showOwnSide } from './matched-sides';
import { editDuelTeam } from './side-keys';

/** Finds an opponent in the normal race, shows him, and starts the battle. */
export class PeakDuelMatching extends GameLayerProxy {
  override getUIClass = () => LayerPeakDuelMatching;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_匹配';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** The first three are indexes of the pages 匹配. */
enum Matching {
  Idle = 0,
  Searching = 1,
  /** The server has been asked for an opponent. The player can't leave any more. */
  Matched = 2,
  Done = 3,
  /**
   * Set just before the screen closes, without a refresh, so it doesn't serve as a page index.
   */
  Failed = -1,
}

/** Seconds between showing the opponent and the battle. */
const countdown = 3;

class LayerPeakDuelMatching extends GameLayer<PeakDuelMatching> {
  override readonly tables = ['ornamentRef', 'peakDuelLevelRef'] as const;
  override readonly closesForOthers = true;

  private state = Matching.Searching;
  private answer: CmdPeakDuelChallengeCSRspMsg | undefined;

  override init(): void {
    const { com } = this;
    com.tm('btn_close').setClick(() => {
      if (this.state === Matching.Matched) DI.showTipFW('匹配已完成，无法退出');
      else this.unload();
    });
    com.tm('按钮_调整阵容').setClick(() => {
      if (this.state === Matching.Idle) editDuelTeam(0);
      else DI.showTipFW('匹配中无法更换阵容');
    });
    com.tm('按钮_开始匹配').setClick(this.switch, this);
  }

  override enter(): void {
    // Redraws only the player's side. A full refresh would also clear the timers and start a new
    // delay.
    this.listen(DI.CacheMgr.changed, 'CmdFormationVO', () => showOwnSide(this.com));
    this.refresh();
  }

  /** Keeps the screen open once the player has been matched. */
  override unload(): void {
    if (this.state !== Matching.Matched) super.unload();
  }

  private switch(): void {
    if (this.state === Matching.Matched) {
      DI.showTipFW('匹配完成等待进入战场');
      return;
    }
    this.state = this.state === Matching.Idle ? Matching.Searching : Matching.Idle;
    this.refresh();
  }

  private refresh(): void {
    const { com, toolSet, state } = this;
    com.setSelectedIndex('匹配', state);
    showOwnSide(com);
    // A paused search must lose its pending delay here, or match would still run while the state
    // is Idle.
    toolSet.removeAll();
    // The delay is at least 1000 and below 2000 ms.
    if (state === Matching.Searching) toolSet.addDelay((1 + Math.random()) * 1000, this.match, this);
    if (state === Matching.Matched && this.answer) this.showMatch(this.answer);
  }

  private async match(): Promise<void> {
    // The player may have paused the search until duels closed.
    if (isTooLate()) {
      DI.showTipFW(tooLateText);
      this.unload();
      return;
    }
    // Set before the request, so that the player can neither pause nor leave while the answer is
    // on its way.
    this.state = Matching.Matched;
    this.answer = await DI.ModelMgr.ModelPeakDuel.requestPeakDuelChallenge(CmdPeakDuelRaceType.NORMAL);
    if (!this.isValid) return;
    if (this.answer) {
      this.refresh();
      return;
    }
    DI.showTipFW('匹配失败');
    this.state = Matching.Failed;
    this.unload();
  }

  private showMatch(answer: CmdPeakDuelChallengeCSRspMsg): void {
    showOpponent(this.com, answer);
    this.com.tmt('clash').play();
    let left = countdown;
    const tick = () => {
      this.com.tm('文本_倒计时', Label).setVar('countdown', left).flushVars();
      left--;
      // The call below shows 3 at once, then the timer shows 2 and 1. After showing 1, left is 0
      // and the battle starts.
      if (!left) this.fight(answer);
    };
    this.toolSet.addTimer(1000, tick, this);
    tick();
  }

  private fight({ report }: CmdPeakDuelChallengeCSRspMsg): void {
    this.toolSet.removeAll();
    // unload does nothing while the state is Matched, so this has to come first.
    this.state = Matching.Done;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: report!, fightType: enumBattleType.peakDuelNormal });
    this.unload();
  }
}
