import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { EntityMgr } from '#framework/ecs/entity-mgr';
import { Component } from '#platform/ui/component';
import { BattleOnHookHeroECSEntity } from './battle-on-hook-hero-ecs-entity';

/** Slots of a team. */
export const places = [1, 2, 3, 4, 5];

/** The player's heroes in the march, each in his slot. */
export class OwnTeam {
  private readonly all: ReadonlyMap<number, BattleOnHookHeroECSEntity>;

  constructor(slots: Component, entities: EntityMgr) {
    const heroAt = (place: number) =>
      entities.add(
        new BattleOnHookHeroECSEntity(`autoBattle${place}`, slots.tm(`posL${place}`, Component), true),
      );
    this.all = new Map(places.map(place => [place, heroAt(place)]));
  }

  /** Visible heroes by slot. */
  get running(): ReadonlyMap<number, BattleOnHookHeroECSEntity> {
    return new Map([...this.all].filter(([, { isShown }]) => isShown));
  }

  /** Shows a team as it is now. Heroes who don't change keep running. If the team is empty, shows the main team. */
  setMyTeam(teamRefId: number): void {
    const team = membersOf(teamRefId);
    const members = team.size ? team : membersOf(FormationType.main);
    for (const [place, unit] of this.all) {
      const hero = members.get(place);
      if (hero) unit.setHero(hero);
      else unit.hide();
    }
  }

  stopTalking(): void {
    for (const unit of this.running.values()) unit.stopTalking();
  }

  hide(): void {
    for (const unit of this.all.values()) unit.hide();
  }
}

/** Returns the heroes of a team by slot. */
export function membersOf(teamRefId: number): ReadonlyMap<number, CmdMonsterVO | undefined> {
  const { ModelHero } = DI.ModelMgr;
  return new Map(
    ModelHero.getBattleInfosByType(teamRefId).map(({ location, monsterUniqueId }) => [
      location,
      ModelHero.getCmdHeroByUid(monsterUniqueId),
    ]),
  );
}
