import { ResourceMgr } from '#engine/resource-mgr';
import { pendingDrawings } from '#platform/look/drawings/draw-queue';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import { BattleLayerOrder } from '../../battle-util';
import { BattleECSSystemBase } from '../battle-ecs-system-base';
import { groundOf } from './ground-of';

/** Seconds to darken the ground or lighten it again. */
const dimTime = 0.15;

/** Background of a battle. */
export class BattleMapSystem extends BattleECSSystemBase {
  /** Whether the background has been drawn. The battle waits for that before it opens. */
  isDrawn = false;
  private isDark: boolean | undefined;

  override async loadAsync(): Promise<void> {
    const map = await this.createCom('ui://战斗/组件_战场_地图');
    if (!map) return;
    this.addComToRoot(map, BattleLayerOrder.map);
    this.fitDisplay();
    this.changeAlpha();
    const { battleData, battleTargetType } = this.battleECS;
    this.setScenceRes(groundOf(battleTargetType, battleData?.report.stageRefId) ?? '');
    void pendingDrawings().then(() => {
      this.isDrawn = true;
    });
  }

  /** Extends the background to the height of the screen. */
  fitDisplay(): void {
    const { rootCom, stageCom } = this.battleECS;
    if (!this.com) return;
    this.com.height = Math.max(stageCom!.height, rootCom!.height);
    this.com.y = (rootCom!.height - this.com.height) / 2;
  }

  getMapCom(): Component | undefined {
    return this.com;
  }

  /** @param picture - name or path */
  setScenceRes(picture: string): void {
    const icon = this.com?.tm('icon');
    if (icon) icon.icon = ResourceMgr.handlePath(picture);
  }

  /** Darkens the ground to highlight the acting fighters. */
  changeAlpha(dark = false): void {
    const shade = this.com?.tm('shade');
    // The animation to this state may still be running.
    if (!shade || this.isDark === dark) return;
    this.isDark = dark;
    const before = shade.alpha;
    this.com!.setSelectedPage('压黑', dark);
    Tween.kill(shade);
    const onStep = (alpha: number): void => {
      shade.alpha = alpha;
    };
    Tween.to(before, shade.alpha, dimTime, { target: shade, onStep });
  }
}
