import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { EntityMgr } from '#framework/ecs/entity-mgr';
import { Component } from '#platform/ui/component';
import { BattleOnHookHeroECSEntity } from './battle-on-hook-hero-ecs-entity';

/** The places of a team. Nobody runs at any other. */
export const places = [1, 2, 3, 4, 5];

/** The heroes of one of the player's teams, each at his place in the march. */
export class OwnTeam {
  private readonly all: ReadonlyMap<number, BattleOnHookHeroECSEntity>;

  constructor(slots: Component, entities: EntityMgr) {
    const heroAt = (place: number) =>
      entities.add(
        new BattleOnHookHeroECSEntity(`autoBattle${place}`, slots.tm(`posL${place}`, Component), true),
      );
    this.all = new Map(places.map(place => [place, heroAt(place)]));
  }

  /** Those who run, by their places. */
  get running(): ReadonlyMap<number, BattleOnHookHeroECSEntity> {
    return new Map([...this.all].filter(([, { isShown }]) => isShown));
  }

  /**
   * Lets a team run as it is now. Whoever was there before and looks the same runs on. For a team that was never lined
   * up the main one runs.
   */
  setMyTeam(teamRefId: number): void {
    const team = membersOf(teamRefId);
    const members = team.size ? team : membersOf(FormationType.main);
    for (const [place, unit] of this.all) {
      const hero = members.get(place);
      if (hero) unit.setHero(hero);
      else unit.hide();
    }
  }

  silence(): void {
    for (const unit of this.running.values()) unit.silence();
  }

  hide(): void {
    for (const unit of this.all.values()) unit.hide();
  }
}

/** The heroes of a team by their places. */
export function membersOf(teamRefId: number): ReadonlyMap<number, CmdMonsterVO | undefined> {
  const { ModelHero } = DI.ModelMgr;
  return new Map(
    ModelHero.getBattleInfosByType(teamRefId).map(({ location, monsterUniqueId }) => [
      location,
      ModelHero.getCmdHeroByUid(monsterUniqueId),
    ]),
  );
}
