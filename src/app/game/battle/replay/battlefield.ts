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

/** Shared objects of a replay: fighters, formation, effects and camera. */
export class Battlefield {
  readonly effects = new EffectPlayer();
  readonly camera: Camera;
  readonly formation: Formation;
  /** HP of each fighter, by its id in the battle. */
  readonly hpById = new Map<number, number>();

  private readonly tools = ToolSet.createToolSet();

  /** @param com - component with the positions of all fighters */
  constructor(
    readonly com: Component,
    private readonly battleECS: BattleECS,
  ) {
    this.formation = new Formation(com);
    this.camera = new Camera(battleECS.rootCom!);
    this.fitDisplay();
  }

  /** Adjusts the formation to the height of the screen. */
  fitDisplay(): void {
    const { stageCom, rootCom } = this.battleECS;
    this.camera.rest();
    this.formation.fitToScreen(Math.max(stageCom!.height - rootCom!.height, 0));
    for (const unit of this.units) unit.updateScreenPosition();
  }

  get report(): CmdBattleReportVO {
    return this.battleECS.battleData!.report;
  }

  /** Initial data of one side. */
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

  /** All fighters on the field, including dead ones. */
  get units(): BattleHeroECSEntity[] {
    return this.battleECS.ecs.entityMgr.getAllEntity() as BattleHeroECSEntity[];
  }

  /** @param id - id of the fighter in this battle */
  unit(id: number): BattleHeroECSEntity | undefined {
    return this.battleECS.ecs.entityMgr.get(`${id}`) as BattleHeroECSEntity | undefined;
  }

  /** Whether two fighters are on the same side. */
  checkIsMyCamp(id: number, otherId: number): boolean {
    const sides = [true, false].map(isLeft => this.side(isLeft).monsterInfo.map(info => info.id));
    return !!sides.find(ids => ids.includes(id))?.includes(otherId);
  }

  /** Updates the HP bars of both sides in the HUD. */
  showTeamHp(): void {
    this.hud?.refreshHp(this.hpById);
  }

  /**
   * Runs a callback after some milliseconds at normal speed. Callbacks of the same moment run in the order of the
   * calls.
   */
  after(time: number, call: () => void): void {
    this.tools.addDelay(BattleUtil.instance.getTimeByNormalAction(time), call, this);
  }

  /** Cancels pending callbacks. */
  stop(): void {
    this.tools.removeAll();
    this.effects.setFrozen(false);
  }

  destroy(): void {
    this.stop();
    this.camera.rest();
    this.effects.destroy();
  }
}
