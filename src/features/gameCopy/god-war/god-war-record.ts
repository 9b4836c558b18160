/*
 * Requests the battle records of one seat and shows them in a virtual list. The request goes out
 * in `enter`, after the listener for its reply is registered, and each reply replaces the contents
 * of the list. A row shows the player, power, evolutions and age of a record, and its button
 * requests the replay by battle id.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { CmdGodwarReportInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Players who have taken a seat of the god war, latest first. Opens with the `refId` of a `godwarRef` row. */
export class GameCopyGodWarRecord extends GameLayerProxy<number> {
  override getUIClass = () => LayerGameCopyGodWarRecord;
  override getUrl = () => 'ui://战役/组件_战役_战神殿_战报';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerGameCopyGodWarRecord extends GameLayer<GameCopyGodWarRecord> {
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showReport);
  }

  override enter(refId: number): void {
    this.listen(DI.DIEvent, DIEventType.GODWAR_REPORT_LIST, ({ CmdGodwarReportInfo: reports }) => {
      this.com.tm('list', List).update(reports);
      // Without reports the screen switches to its empty state. This is set on each reply, so it
      // also switches back when reports arrive.
      this.com.setSelectedPage('空', !reports.length);
    });
    void DI.ModelMgr.ModelGameCopyGodWar.cmdGodwarReportListReqMsg(refId);
  }

  private showReport(_index: number, row: Component, report: CmdGodwarReportInfo): void {
    const { target, pow, grow, time, battleId } = report;
    const head = row.tm('com_head', ViewNewPlayerHeadItem);
    // A report may come without `target`. The row then gets an empty name and a head that ignores
    // taps, while power, evolutions and time are still shown.
    void head.updateHead2(target?.avatarRefId, target?.avatarFrameRefId, target?.level);
    head.setClick(() => {
      if (target) void DI.CtrlMgr.getCtrlRank(ranks => ranks.showLayerRoleInfo(target.id));
    });
    row.tm('lb_name').text = target?.name ?? '';
    row.tm('lb_power').text = BigNum.shortNum(pow);
    row.tm('lb_grow').text = StringUtil.format(FW.G_W('进化{0}次'), grow);
    // Shows the age of the record and not its date: a `time` 120 seconds before now is formatted
    // as a duration of 120 seconds. It is computed when the row is rendered and does not tick.
    row.tm('lb_time').text = TimeUtil.timeSec2HMSStr3V2(TimeUtil.nowSec() - time);
    row.tm('btn_see').setClick(() => {
      void DI.ModelMgr.Modelbattle.cmdGetBattleReportReqMsg(battleId, enumBattleType.wargod);
    });
  }
}
