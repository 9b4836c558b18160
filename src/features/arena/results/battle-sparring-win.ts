/*
 * Shows who won a friendly battle and decides what becomes of its report. There are two ways out:
 * `close` asks the server to delete the report, and `share` posts it to a chat channel and unloads
 * without deleting. The countdown, the confirm button and a finished replay lead to `close`,
 * whereas the share buttons lead to `share`. Because the countdown runs during requests, the async
 * handlers check after each wait that the layer still exists.
 */
import { GameLayer } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleEnterParam } from '#app/game/battle/battle-enter-param';
import { isWinner } from '#app/game/battle/entry/outcome';
import { showChampion } from '#app/game/battle/results/champion';
import { countDown } from '#app/game/battle/results/count-down';
import { ResultProxy } from '#app/game/battle/results/result-layer';
import { CmdChatChannel } from '#app/generated/enums';
import { RequestBattleDelete } from '#app/generated/requests';

/** Result of a friendly battle. The player can share it. */
export class BattleSparringWin extends ResultProxy {
  override getUIClass = () => LayerBattleSparringWin;
  override getUrl = () => 'ui://征战/组件_征战_跨服切磋胜利';
}

/** Seconds before the result closes by itself. */
const autoCloseDelay = 4;

class LayerBattleSparringWin extends GameLayer<BattleSparringWin> {
  override readonly tables = ['skinRef'] as const;

  override init({ report }: BattleEnterParam): void {
    const { com } = this;
    showChampion(com, report);
    com.setSelectedPage('isWin', isWinner(report));
    com.tm('btn_share').setClick(() => this.share(CmdChatChannel.World, '已分享至聊天频道'));
    com.tm('btn_alliance_share').setClick(this.shareWithGuild, this);
    com.tm('btn_replay').setClick(this.replay, this);
    com.tm('btn_confirm').setClick(this.close, this);
    countDown(this, autoCloseDelay, () => this.close());
  }

  /** Deletes the battle report, as the player has not shared it. */
  private close(): void {
    // The countdown, the button and `replay` can each get here, so an unloaded proxy stops a
    // second delete request.
    if (!this.proxy.isLoad) return;
    const { battleId, fightType } = this.proxy.initParams.report;
    void DI.Net.send(new RequestBattleDelete({ battleId, fightType }));
    this.unload();
  }

  private async shareWithGuild(): Promise<void> {
    const guild = await DI.ModelMgr.ModelGuild.CmdGuildGetInfoReqMsg();
    // The countdown may have closed the layer during the request, and sharing a report that has
    // just been deleted would be pointless.
    if (!this.isValid) return;
    if (guild?.guildLevel) this.share(CmdChatChannel.Guild, '已分享至联盟频道');
    else DI.showTipFW('未加入联盟');
  }

  /**
   * Unloads directly instead of through `close`, since the shared message refers to the report by
   * `battleId` and the report must stay on the server.
   */
  private share(channel: CmdChatChannel, tip: string): void {
    const { battleId, leftBattleInfo, rightBattleInfo, winPlayerId } = this.proxy.initParams.report;
    const [left, right] = [leftBattleInfo.playerInfo, rightBattleInfo.playerInfo];
    const isAtHome = left.serverId === right.serverId;
    // Players of one server appear by name alone; otherwise the server goes in front, so "Ann" of
    // server "S2" becomes "[S2]Ann".
    const [leftName, rightName] = [left, right].map(({ name, serverName }) =>
      isAtHome ? name : `[${serverName}]${name}`,
    );
    const isLeftWinner = winPlayerId === left.playerId;
    const key = isAtHome ? '' : 'csSparring';
    DI.showTipFW(tip);
    void DI.CtrlMgr.CtrlChatNew.SendBattleShareByKey(
      channel,
      key,
      battleId,
      leftName,
      rightName,
      isLeftWinner,
    );
    this.unload();
  }

  private async replay(): Promise<void> {
    const { battleId } = this.proxy.initParams.report;
    DI.DIEvent.dispatchEvent(DIEventType.LOOK_BATTLE_REPORT);
    const isShown = await DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(battleId, enumBattleType.contest);
    // Closing deletes the report, so it waits until the report has been fetched. If the fetch
    // fails, the result stays open.
    if (isShown && this.isValid) this.close();
  }
}
