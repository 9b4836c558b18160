/*
 * Lists the player's arena fights, told from his own point of view whichever side he was on.
 * `enter` listens for the record event before it sends the request, and the fights that come with
 * the event fill the list or, if there are none, bring up `lb_none`. For each row `showFight`
 * finds the opponent by comparing ids, then offers his profile and a replay.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { CardView } from '#app/enum/card-view';
import type { CmdPlatformChallengeHistoryVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** The player's last arena battles, as attacker and as defender. */
export class ArenaRecord extends GameLayerProxy {
  override getUIClass = () => PanelArenaRecord;
  override getUrl = () => 'ui://擂台/组件_擂台_战报';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelArenaRecord extends GameLayer<ArenaRecord> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showFight);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.ARENA_RECORD_RETURN, fights => {
      this.com.tm('list', List).update(fights);
      this.com.tm('lb_none').visible = !fights.length;
    });
    void DI.ModelMgr.ModelPvp.cmdPlatformHistoryListReqMsg();
  }

  private showFight(_index: number, row: Component, fight: CmdPlatformChallengeHistoryVO): void {
    const { left, right, winnerId, battleTime, battleId, changePoint } = fight;
    const ownId = DI.CacheMgr.getCmdPlayer()?.playerId;
    // `left` is the attacker. If that is the player himself, the opponent is `right`; otherwise
    // the player defended and the opponent is `left`.
    const isAttack = left.playerId === ownId;
    const other = isAttack ? right : left;
    row.setSelectedPage('攻防', isAttack ? '进攻' : '防守');
    // A winner other than the player counts as his loss, whether he attacked or defended.
    row.setSelectedPage('胜负', winnerId === ownId ? '胜' : '负');
    row.tm('lb_name').text = other.nickname;
    // Gains get an explicit plus: 12 becomes `+12`, while -8 and 0 are written as they are.
    row.tm('lb_score').text = changePoint > 0 ? `+${changePoint}` : String(changePoint);
    row.tm('lb_time').text = TimeUtil.time2String(battleTime);
    const head = row.tm('com_head', ViewNewPlayerHeadItem);
    void head.updateHead2(other.avatarRefId, other.avatarFrameRefId, other.level);
    head.setClick(() =>
      DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(other.playerId, CardView.arena)),
    );
    const replay = row.tm('btn_replay');
    // Without a battle id there is no report to ask for, so the button is hidden.
    replay.visible = !!battleId;
    replay.setClick(() =>
      DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(battleId, enumBattleType.platform),
    );
  }
}
