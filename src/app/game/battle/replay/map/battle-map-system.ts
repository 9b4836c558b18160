import { ResourceMgr } from '#engine/resource-mgr';
import { drawingsSoFar } from '#platform/look/drawings/drawing-turns';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import { BattleLayerOrder } from '../../battle-util';
import { BattleECSSystemBase } from '../battle-ecs-system-base';
import { groundOf } from './ground-of';

/** Seconds that it takes to get dark, and light again. */
const dimTime = 0.15;

/** The ground on which a battle takes place. */
export class BattleMapSystem extends BattleECSSystemBase {
  /** Whether the ground has been drawn: the battle doesn't open before. */
  isSeen = false;
  private isDark: boolean | undefined;

  override async loadAsync(): Promise<void> {
    const map = await this.createCom('ui://战斗/组件_战场_地图');
    if (!map) return;
    this.addComToRoot(map, BattleLayerOrder.map);
    this.fitDisplay();
    this.changeAlpha();
    const { battleData, battleTargetType } = this.battleECS;
    this.setScenceRes(groundOf(battleTargetType, battleData?.report.stageRefId) ?? '');
    void drawingsSoFar().then(() => {
      this.isSeen = true;
    });
  }

  /** Higher displays show more of the ground than the battlefield. */
  fitDisplay(): void {
    const { rootCom, stageCom } = this.battleECS;
    if (!this.com) return;
    this.com.height = Math.max(stageCom!.height, rootCom!.height);
    this.com.y = (rootCom!.height - this.com.height) / 2;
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
    // It may still be on its way there.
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
