/*
 * Turns the server's answer about a land into up to three rows, one for each kind of record that
 * exists. The view pairs each record with its kind, drops the missing ones and lets `showPass`
 * draw the rest. The button of a row goes back through the controller, which opens the team of
 * that record in a layer of its own.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdEpicStageInfoRspMsg, CmdEpicStageItem } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** Records of a land: the player's own, the fastest, and the one with the lowest power. */
export class ExpeditionRecord extends GameLayerProxy<CmdEpicStageInfoRspMsg> {
  override getUIClass = () => LayerExpeditionRecord;
  override getUrl = () => 'ui://将军远征/组件_将军远征_通关记录';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerExpeditionRecord extends GameLayer<ExpeditionRecord> {
  override readonly closesForOthers = true;

  override init(answer: CmdEpicStageInfoRspMsg): void {
    const { com } = this;
    const { firstPlayerName, passNumber, myPass, fastestPass, lowestPowerPass } = answer;
    com.tm('lb_first').text = firstPlayerName || FW.G_W('虚位以待');
    com.tm('lb_pass', Label).setVar('num', passNumber).flushVars();
    // The index selects the page of 角标, so the order matters.
    const passes = [myPass, fastestPass, lowestPowerPass].map((pass, kind) => ({ kind, pass }));
    const list = com.tm('list', List);
    list.init(this, this.showPass);
    // Missing records are dropped only after `kind` was assigned. Without a pass of the player's
    // own, the two rows left still have kinds 1 and 2, not 0 and 1.
    list.update(passes.filter(({ pass }) => pass));
  }

  private showPass(
    _index: number,
    row: Component,
    { kind, pass }: { kind: number; pass: CmdEpicStageItem },
  ): void {
    row.setSelectedIndex('角标', kind);
    void row.tm('head', ViewNewPlayerHeadItem).updateHead2(pass.avatarRefId);
    row.tm('lb_name').text = pass.nickname;
    row.tm('lb_power').text = `${FW.G_W('战斗力')}：${BigNum.shortNum(pass.power)}`;
    // The value is divided by 1000 and rounded to whole seconds, so 61500 becomes 62.
    const time = TimeUtil.timeSec2HMSStr2(Math.round(Number(pass.timeConsuming) / 1000));
    row.tm('lb_time', Label).setVar('time', time).flushVars();
    row.tm('btn_see').text = FW.G_W('阵容');
    row.tm('btn_see').setClick(() => DI.CtrlMgr.CtrlExpedition!.openRecordList(pass));
  }
}
