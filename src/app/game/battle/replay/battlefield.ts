import type { CmdBattleInfo, CmdBattleReportVO } from '#app/generated/messages';
import { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';
import { BattleUtil } from '../battle-util';
import type { BattleUISystem } from '../hud/battle-ui-system';
import type { BattleECS } from './battle-ecs';
import { Camera } from './effects/camera';
import { EffectPlayer } from './effects/effect-player';
import { BattleMapSystem } from './map/battle-map-system';
import type { BattleHeroECSEntity } from './units/battle-hero-ecs-entity';
import { Formation } from './units/formation';

/** What everything that happens in a battle works with: the fighters, their places, and what is seen around them. */
export class Battlefield {
  readonly effects = new EffectPlayer();
  readonly camera: Camera;
  readonly formation: Formation;
  /** What each fighter has left, for the bars of the two sides. */
  readonly lives = new Map<number, number>();

  private readonly tools = ToolSet.createToolSet();

  /** @param com - holds the places of all fighters */
  constructor(
    readonly com: Component,
    private readonly battleECS: BattleECS,
  ) {
    this.formation = new Formation(com);
    this.camera = new Camera(battleECS.rootCom!);
    this.fitDisplay();
  }

  /** Lets both armies stand as the display's height asks for. */
  fitDisplay(): void {
    const { stageCom, rootCom } = this.battleECS;
    this.camera.rest();
    this.formation.fit(Math.max(stageCom!.height - rootCom!.height, 0));
    for (const unit of this.units) unit.findPlace();
  }

  get report(): CmdBattleReportVO {
    return this.battleECS.battleData!.report;
  }

  /** One of the two sides as it was lined up. */
  side(isLeft: boolean): CmdBattleInfo {
    const { leftBattleInfo, rightBattleInfo } = this.report;
    return isLeft ? leftBattleInfo : rightBattleInfo;
  }

  get hud(): BattleUISystem | undefined {
    return this.battleECS.hud;
  }

  get map(): BattleMapSystem | undefined {
    return this.battleECS.ecs.systemMgr.get(BattleMapSystem);
  }

  /** All who are on the field or have fallen there. */
  get units(): BattleHeroECSEntity[] {
    return this.battleECS.ecs.entityMgr.getAllEntity() as BattleHeroECSEntity[];
  }

  /** @param id - in this battle */
  unit(id: number): BattleHeroECSEntity | undefined {
    return this.battleECS.ecs.entityMgr.get(`${id}`) as BattleHeroECSEntity | undefined;
  }

  /** Whether somebody fights on the same side. */
  checkIsMyCamp(id: number, otherId: number): boolean {
    const sides = [true, false].map(isLeft => this.side(isLeft).monsterInfo.map(info => info.id));
    return !!sides.find(ids => ids.includes(id))?.includes(otherId);
  }

  /** Shows what both sides have left. */
  showLives(): void {
    this.hud?.refreshHp(this.lives);
  }

  /** Calls back after milliseconds at the usual speed. Those of the same moment follow in the order asked for. */
  after(time: number, call: () => void): void {
    this.tools.addDelay(BattleUtil.instance.getTimeByNormalAction(time), call, this);
  }

  /** Calls off what was still to come. */
  stop(): void {
    this.tools.removeAll();
    this.effects.setStill(false);
  }

  destroy(): void {
    this.stop();
    this.camera.rest();
    this.effects.destroy();
  }
}
