import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import { modeOf } from '../../battle-modes';
import { BattleLayerOrder } from '../../battle-util';
import { BattleECSSystemBase } from '../battle-ecs-system-base';

const usualScene = 1001;
/** Marks the ground of the battles in an edition of the game that looks different. */
const editionBattle = 2;
/** Seconds that it takes to get dark, and light again. */
const dimTime = 0.15;

/** The ground on which a battle takes place. */
export class BattleMapSystem extends BattleECSSystemBase {
  override async loadAsync(): Promise<void> {
    const map = await this.createCom('ui://战斗/组件_战场_地图');
    if (!map) return;
    const { rootCom, stageCom } = this.battleECS;
    this.addComToRoot(map, BattleLayerOrder.map);
    // Higher displays show more of the ground than the battlefield.
    map.height = Math.max(stageCom!.height, rootCom!.height);
    map.toCenterParent(rootCom!);
    this.changeAlpha();
    this.setScenceRes(this.findPicture() ?? '');
    // The battle opens on its ground, not on what the player saw before.
    await this.waitUntilSeen();
  }

  getMapCom(): Component | undefined {
    return this.com;
  }

  /** @param picture - its name or path */
  setScenceRes(picture: string): void {
    const icon = this.com?.tm('icon');
    if (icon) icon.icon = ResourceMgr.handlePath(picture);
  }

  /** Darkens the ground, so that what happens on it stands out. */
  changeAlpha(dark = false): void {
    const shade = this.com?.tm('shade');
    if (!shade) return;
    const before = shade.alpha;
    this.com!.setSelectedPage('压黑', dark);
    Tween.kill(shade);
    const onStep = (alpha: number): void => {
      shade.alpha = alpha;
    };
    Tween.to(before, shade.alpha, dimTime, { target: shade, onStep });
  }

  private findPicture(): string | undefined {
    const { RefMgrscenceRef } = DI.Ref;
    const { vestCode } = DI.ModelMgr.ModelPublicData;
    const row = vestCode
      ? RefMgrscenceRef.getRef(['vestCode', 'type'], vestCode, editionBattle)
      : RefMgrscenceRef.getRef('id', this.sceneId);
    return row?.url[0];
  }

  private get sceneId(): number {
    const { battleData, battleTargetType } = this.battleECS;
    const stage = DI.Ref.getStageRefByRefId(battleData?.report.stageRefId ?? 0);
    return modeOf(battleTargetType).scene ?? (stage?.scene || usualScene);
  }
}
