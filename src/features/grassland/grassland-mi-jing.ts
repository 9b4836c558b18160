/*
 * Lists the stages of one table with their cost and first reward, and starts a fight if enough of
 * today's points are left. The layer asks the server for the points when it is entered, and again
 * when a day begins, when a battle start is answered and when the player returns from a battle
 * report. The answer is kept in a single field, which both the label and the check before a fight
 * read.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { RequestBattleHorseSecretInfo } from '#app/generated/requests';
import type { StageRow } from '#app/ref/rows/battle';
import { showGoods } from '#app/widgets/goods/show-goods';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** List of the hidden valleys, each harder than the one before. Victories cost some of the day's points. */
export class GrasslandMiJing extends GameLayerProxy {
  override getUIClass = () => LayerGrasslandMiJing;
  override getUrl = () => 'ui://草原挑战/组件_草原挑战_探索秘境';
  override getHasBackground = () => true;
}

class LayerGrasslandMiJing extends GameLayer<GrasslandMiJing> {
  override readonly tables = ['battleHorseConfigRef'] as const;
  override readonly closesForOthers = true;

  /** Points that are left today. `undefined` before the first answer. */
  private _curSecretPoint: number | undefined;

  override init(): void {
    const { com } = this;
    com.tm('按钮_帮助').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.mijingtansuo));
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showValley);
    list.update(DI.Ref.RefMgrstageRef_56.getRefAll());
    // No answer has arrived yet, so this first call hides the label instead of letting it claim
    // that 0 points are left.
    this.showPoints();
  }

  override enter(): void {
    this.whenDayBegins(this.refresh);
    this.listen(DI.Net, 'CmdStartBattleRspMsg', this.refresh);
    this.listen(DI.DIEvent, DIEventType.REPORT_END_RETURN, this.refresh);
    void this.refresh();
  }

  private async refresh(): Promise<void> {
    const answer = await DI.Net.send(new RequestBattleHorseSecretInfo());
    // The screen can be closed while the request is under way. Then, or without an answer, the old
    // number of points stays.
    if (!answer || !this.isValid) return;
    this._curSecretPoint = answer.cmdBattleHorsePlayerSecret.secretPoint;
    this.showPoints();
  }

  private showPoints(): void {
    const { com, _curSecretPoint: rest } = this;
    const max = DI.Ref.setting('battleHorseConfigRef', 'secretPoint');
    const points = com.tm('文本_剩余次数', Label);
    points.visible = rest !== undefined;
    points
      .setVar('rest', rest ?? 0)
      .setVar('max', max)
      .flushVars();
    // Unknown points and 0 points select the same page, since both are falsy.
    com.setSelectedPage('剩余次数', !!rest);
  }

  private showValley(_index: number, row: Component, stage: StageRow): void {
    const { subType = 1, firstReward } = stage;
    // Difficulties count from 1 but pages from 0, so difficulty 1 selects page 0.
    row.setSelectedIndex('难度', subType - 1);
    row.tm('文本_消耗').text = String(costOf(subType));
    showGoods(row.tm('list', List), firstReward);
    row.tm('按钮_挑战').setClick(() => this.challenge(stage));
  }

  private challenge({ stageRefId, subType = 1 }: StageRow): void {
    // Unknown points count as -1, which is below any positive cost, so no fight starts before the
    // first answer. With 3 points left, a valley for 3 is allowed and one for 4 is refused.
    if ((this._curSecretPoint ?? -1) < costOf(subType)) {
      DI.showTipFW('秘境挑战次数不足');
      return;
    }
    lineUpToFight(this, { refId: FormationType.grassland, lockType: true }, () => {
      void DI.ModelMgr.ModelStage.startChallengeGrassLand(stageRefId, true);
    });
  }
}

/** Returns how many points a valley costs. */
function costOf(difficulty: number): number {
  const costs = DI.Ref.setting('battleHorseConfigRef', 'secretPointConsume');
  // The difficulty is the key as it stands, without the 1 subtracted for the page. A missing entry
  // gives NaN, which like 0 turns into a cost of 1.
  return Number(costs[difficulty]) || 1;
}
