/*
 * Requests the state of the player's journeys and, once the answer arrives, lists the lands of the
 * stage table. The state of a land isn't stored: `stateOf` works it out from `playInfo` and the
 * opening conditions whenever a row is drawn. A tap on a land whose conditions are met opens its
 * details and closes this list.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { fillCell } from '#app/widgets/goods/show-goods';
import { ResourceMgr } from '#engine/resource-mgr';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showChestShare } from './chest-share';

type StageRow = RefRow<'epicStageRef'>;

/** List of the lands that the player can travel to. */
export class ExpeditionEnter extends GameLayerProxy {
  override getUIClass = () => LayerExpeditionEnter;
  override getUrl = () => 'ui://将军远征/组件_将军远征_关卡列表';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** State of a land for the player. The values are page indices of its row. */
enum LandState {
  locked,
  open,
  onTheWay,
  done,
}

class LayerExpeditionEnter extends GameLayer<ExpeditionEnter> {
  override readonly closesForOthers = true;
  override readonly tables = [
    'epicConfigRef',
    'epicStageRef',
    'epicGridRef',
    'epicEventRef',
    'epicModelRef',
    'epicNpcRef',
    'epicBuffRef',
    'badgeRef',
  ] as const;

  override init(): void {
    this.com.tm('list', List).initVirtualList(this, this.showLand);
  }

  override enter(): void {
    // Listens before the request goes out. The rows are filled only on the answer, because their
    // states depend on it.
    this.listen(DI.DIEvent, DIEventType.EXPEDITION_INFO_RETURN, this.showLands);
    void DI.ModelMgr.ModelExpediton.CmdEpicInfoReqMsg();
  }

  private showLands(): void {
    this.com.tm('list', List).update(DI.Ref.RefMgrepicStageRef.getRefAll());
  }

  private showLand(_index: number, row: Component, stage: StageRow): void {
    const { refId, picUrl, ziUrl, reward } = stage;
    row.tm('img_back').icon = ResourceMgr.handlePath(picUrl);
    row.tm('img_zi').icon = ResourceMgr.handlePath(ziUrl);
    showChestShare(row, refId);
    // The first reward of a land is treated as its badge, so the order of the rewards in the table
    // matters.
    this.showBadge(row, reward[0].refId);

    const state = stateOf(stage);
    row.setSelectedIndex('type', state);
    const glow = row.tmt('t0');
    // A virtual list reuses its rows, so a glow that was started for another land must be stopped
    // explicitly.
    if (state === LandState.onTheWay) glow.play({ times: -1 });
    else glow.stop();
    row.tm('btn_enter').setClick(() => this.choose(stage));
  }

  private showBadge(row: Component, badgeRefId: number): void {
    const cell = row.tm('com_icon');
    fillCell(cell, { refId: badgeRefId, number: 1 }, false);
    // The details show a badge built on the spot, with level 1 and rank 1, whether or not the
    // player has it.
    const badge = { badgeRefId, monsterUniqueId: 0, level: 1, rank: 1 };
    cell.setClick(() => DI.CtrlMgr.getCtrlHeroBadge(badges => badges.heroBadgeAttribute.load({ badge })));
    row.setSelectedPage('徽章获取', DI.ModelMgr.ModelHeroBadge.isHaveThisBadge(badgeRefId) > 0);
  }

  /** Opens a land, or tells the player why it is locked. */
  private choose(stage: StageRow): void {
    // The conditions are checked again on the tap, this time without `false`, so that the player
    // learns what is missing.
    if (!DI.ModelMgr.ModelTask.checkConditions(stage.openNeed)) return;
    DI.CtrlMgr.CtrlExpedition!.openMissionInfo(stage);
    this.unload();
  }
}

/**
 * The order of the checks decides: a completed land that the player travels again is `onTheWay`,
 * not `done`. The conditions count only for a land that is neither, so a completed land never
 * shows as locked. Without `playInfo`, a land is either open or locked.
 */
function stateOf({ refId, openNeed }: StageRow): LandState {
  const { playInfo } = DI.ModelMgr.ModelExpediton;
  if (playInfo?.curStageRefId === refId) return LandState.onTheWay;
  if (playInfo?.stages.some(stage => stage.refId === refId && stage.complete)) return LandState.done;
  return DI.ModelMgr.ModelTask.checkConditions(openNeed, false) ? LandState.open : LandState.locked;
}
