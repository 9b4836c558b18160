/*
 * Shows the result of a lost mine attack, with links to ways to grow stronger, two buttons for
 * sharing the battle and one for replaying it. Sharing sends the battle's id, both names and the
 * winner to a chat channel. A replay takes two steps: the button stores the battle id and closes
 * the screen, then `release` requests the report after a delay.
 */
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { ResultLayer, ResultProxy } from '#app/game/battle/results/result-layer';
import { showGrowthLinks, wayTables } from '#app/game/battle/results/ways-to-grow';
import { CmdChatChannel } from '#app/generated/enums';
import { FW } from '#framework/fw';

/** Result of a failed attack on a mine. The player can share it in the chat. */
export class BattleMineFail extends ResultProxy {
  override getUIClass = () => LayerBattleMineFail;
  override getUrl = () => 'ui://征战/组件_矿场_战斗失败';
}

/** Milliseconds between closing this screen and the replay. */
const replayDelay = 1000;

class LayerBattleMineFail extends ResultLayer<BattleMineFail> {
  protected override readonly isWon = false;

  override readonly tables = wayTables;

  /**
   * Belongs to this one screen, so the limit on sharing starts afresh with the next result.
   */
  private readonly sharedWith = new Set<CmdChatChannel>();
  /** Battle to replay when the screen closes. */
  private replay: string | undefined;

  override init(battle: BattleEnterParam): void {
    super.init(battle);
    const { com } = this;
    showGrowthLinks(this);
    com.tm('btn_shareS').setClick(() => this.share(CmdChatChannel.World));
    com.tm('btn_shareL').setClick(() => {
      if (DI.CacheMgr.getCmdPlayer()?.guildId) this.share(CmdChatChannel.Guild);
      else DI.showTipFW('请先加入联盟');
    });
    com.tm('btn_replay').setClick(() => {
      // The id must be stored before `unload`, because `release` decides by it whether a replay
      // follows.
      this.replay = battle.report.battleId;
      this.unload();
    });
  }

  override release(): void {
    // The local constant keeps its checked type inside the delayed callback, where the field would
    // count as possibly undefined again.
    const { replay } = this;
    if (!replay) return;
    void FW.Task.delay(replayDelay).then(() => {
      return DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(replay, enumBattleType.mine_Atk);
    });
  }

  /** Shares the battle at most once in each channel. */
  private share(channel: CmdChatChannel): void {
    DI.showTipFW('已分享至聊天频道');
    // A repeated click still shows the tip above but sends nothing more.
    if (this.sharedWith.has(channel)) return;
    // Marking the channel before sending keeps a quick second click from sending the battle twice.
    this.sharedWith.add(channel);
    const { battleId, leftBattleInfo, rightBattleInfo, winPlayerId } = this.proxy.initParams.report;
    const [left, right] = [leftBattleInfo.playerInfo, rightBattleInfo.playerInfo];
    const isLeftWinner = winPlayerId === left.playerId;
    void DI.CtrlMgr.CtrlChatNew.SendBattleShareByKey(
      channel,
      'mine',
      battleId,
      left.name,
      right.name,
      isLeftWinner,
    );
  }
}
