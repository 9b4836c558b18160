/*
 * Holds what the victory screens of all towers share. The fight type of the battle selects the
 * tower, and that tower then decides which function unlocks the button, whether battles continue
 * by themselves and which floor follows. Continuing begins the next floor, or turns the automatic
 * mode off when there is none.
 */
import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { fightTypeOf } from '#app/game/battle/fight-type';
import { ChainVictory } from '#app/game/battle/results/chain-victory';
import { ResultProxy } from '#app/game/battle/results/result-layer';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Tower } from '../tower';
import { campTowers, climbTower, trialTower } from '../towers';

export abstract class TowerVictoryProxy extends ResultProxy {
  override getUrl() {
    return 'ui://试炼塔/组件_试练塔_战斗胜利';
  }
}

/**
 * Searched by fight type; the order matters only if two towers share one.
 */
const towers = [climbTower, trialTower, ...campTowers];

/** Victory in a tower, with a button to fight the next floor. */
export abstract class TowerVictory<Proxy extends AnyProxy> extends ChainVictory<Proxy> {
  /** The battle's tower. Default: the climb tower. */
  protected get tower(): Tower {
    const fightType = fightTypeOf(this.proxy.initParams);
    return towers.find(tower => tower.fightType === fightType) ?? climbTower;
  }

  protected override get unlockButton(): eCARD_FUNCTION_TYPE {
    return this.tower.functionId;
  }

  protected override get isAuto(): boolean {
    return this.tower.isAuto;
  }

  protected override sendAutoMark(on: boolean): void {
    void this.tower.setAuto(on);
  }

  /**
   * Finds the won floor by its stage and the next one through nextRefId.
   */
  protected override async fightNext(stageRefId: number): Promise<void> {
    const { tower } = this;
    // The floors are read from this table, so it has to be loaded before getFloors.
    await DI.Ref.preload(tower.table);
    const floors = tower.getFloors();
    const won = floors.find(floor => floor.stageRefId === stageRefId);
    const next = floors.find(({ refId }) => refId === won?.nextRefId);
    // Demands a higher refId, so a last floor that points to itself, to a lower floor or to none
    // ends the chain instead of repeating a battle.
    if (won && next && won.refId < next.refId) await tower.begin(next);
    else await tower.setAuto(false);
  }
}
