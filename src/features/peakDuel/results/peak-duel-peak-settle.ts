/*
 * Shows the outcome of a duel in the peak race: win or loss, the configured reward, and a panel
 * for each player with the new rank and its change. The proxy supplies the layer class and the UI
 * resource, and the layer's `init` fills the screen from the battle's parameters. The rank changes
 * aren't plain fields there but come from a message packed into the battle report, which has to be
 * decoded first. The back button unloads the screen and reopens the duel's main page, while `exit`
 * sends one more event if `ladderOpen` is set.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { showRewards } from '#app/game/battle/results/battle-rewards';
import { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import { showDuelist } from '#app/game/battle/results/show-duelist';
import type { CmdPeakDuelPlayer } from '#app/generated/messages';
import { rankText } from '#app/widgets/players/show-rank';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { settingOf } from '../races';

/** Result of a duel in the peak race, with both players' new ranks. */
export class PeakDuelPeakSettle extends ResultProxy {
  override getUIClass = () => LayerPeakDuelPeakSettle;
  override getUrl = () => 'ui://天梯排位/组件_天梯_战斗结算';
}

/** `type` of a battle that the player has won. */
const won = 1;
/**
 * Page of the duel's main screen that the back button returns to. It has to be the peak race's
 * page, as this result belongs to that race.
 */
const peakPage = 1;

class LayerPeakDuelPeakSettle extends ResultLayer<PeakDuelPeakSettle> {
  override readonly tables = ['peakDuelConfigRef'] as const;

  protected override get isWon(): boolean {
    return this.proxy.initParams.type === won;
  }

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    const { com, isWon } = this;
    const { report, left, right } = battle;
    com.setSelectedIndex('结果', isWon ? 0 : 1);
    com.tm('btn_backArena').text = FW.G_W('返回巅峰赛');
    com.tm('btn_backArena').setClick(this.goBack, this);
    const reward = settingOf(isWon ? 'peakWinReward' : 'peakLoseReward');
    showRewards(com.tm('list_reward', List), reward, this.toolSet);
    const { message } = report.cmdGameExtend ?? {};
    // A report without a message leaves `changes` falsy. Both players then get a change of 0, so
    // their panels are still filled.
    const changes = message && DI.Net.protoMgr.decodeDataByName('CmdBattleExtendPeak', message);
    this.showFighter('com_player0', left, changes ? changes.leftPlayerChangePoint : 0);
    this.showFighter('com_player1', right, changes ? changes.rightPlayerChangePoint : 0);
    this.startCountdown();
  }

  override exit(): void {
    super.exit();
    if (DI.ModelMgr.ModelSky.ladderOpen) DI.DIEvent.dispatchEvent(DIEventType.SKY_BATTLE_END);
  }

  private goBack(): void {
    this.unload();
    DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
    void DI.CtrlMgr.getCtrlPeakDuel(duel => duel.openLayerPeakDuelMain(peakPage));
  }

  /** @param change - difference between the new and the old rank; negative for a rise */
  private showFighter(panel: string, fighter: CmdPeakDuelPlayer | undefined, change: number): void {
    // A side without a fighter or without `basicInfo` is skipped entirely, so its page 计 isn't
    // switched to the rank either.
    if (!fighter?.basicInfo) return;
    const standing = rankText(fighter.rank);
    showDuelist(this.com.tm2(panel, Component), fighter.basicInfo.info, {
      standing,
      change,
      viewType: CardView.ladder,
    });
    this.com.tm2(panel).setSelectedPage('计', '名次');
  }
}
