import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { EntityMgr } from '#framework/ecs/entity-mgr';
import { ToolSet } from '#framework/tool-set';
import { Component } from '#platform/ui/component';
import { BattleOnHookEnemyECSEntity } from './battle-on-hook-enemy-ecs-entity';
import { hitDelay } from './battle-on-hook-hero-ecs-entity';
import type { Scene } from './landscape';
import type { MarchEffects } from './march-effects';
import { membersOf, type OwnTeam, places } from './own-team';
import { pickRandom } from './pick-random';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** An enemy has died at this point of the display. Its drops fly from there. */
    [DIEventType.STAGE_ENEMY_DIE]: [point: readonly [x: number, y: number]];
  }
}

const idStart = 'autoEnemy';
/** Number of different enemies in a scene. */
const enemyKinds = 5;
/** Percentage of waves with two enemies. */
const pairPercent = 40;
const minWalkTime = 2000;
const maxWalkTime = 2500;
/** Number of levels that share a list of enemies. */
const levelsInBand = 10;
/** Vertical position of the middle of a body, relative to the feet. */
const chest = -60;

interface WaveOptions {
  /** Parent of the enemies' slots. */
  slots: Component;
  entities: EntityMgr;
  team: OwnTeam;
  effects: MarchEffects;
}

/** Spawns enemies that run into the marching team. Each wave has one or two, each towards a different hero. */
export class EnemyWaves {
  private readonly team: OwnTeam;
  private readonly effects: MarchEffects;
  private readonly all: ReadonlyMap<number, BattleOnHookEnemyECSEntity>;
  private readonly tools = ToolSet.createToolSet();
  /** Ids of the enemies in this scene. */
  private enemyIds: readonly number[] = [];
  private isOn = false;
  private walking = 0;

  constructor({ slots, entities, team, effects }: WaveOptions) {
    this.team = team;
    this.effects = effects;
    const enemyAt = (place: number) =>
      entities.add(
        new BattleOnHookEnemyECSEntity(idStart + place, slots.tm(`posR${place}`, Component), false),
      );
    this.all = new Map(places.map(place => [place, enemyAt(place)]));
  }

  start(): void {
    this.isOn = true;
  }

  stop(): void {
    this.isOn = false;
    this.walking = 0;
    this.tools.removeAll();
    for (const enemy of this.all.values()) enemy.hide();
  }

  /** Chooses random enemies for a scene and the player's level. Excludes heroes of his own team. */
  recruit({ modelIds }: Scene): void {
    const level = DI.CacheMgr.getCmdPlayer()?.level ?? 0;
    const candidates =
      modelIds?.[Math.floor(level / levelsInBand)] ??
      modelIds?.at(-1) ??
      DI.Ref.RefMgrmonsterRef.getRefAll().map(({ refId }) => refId);
    const own = new Set([...membersOf(FormationType.main).values()].map(hero => hero?.monsterRefId));
    this.enemyIds = pickRandom(
      candidates.filter(refId => !own.has(refId)),
      enemyKinds,
    );
    SoldierAni.removeBattleSoldierRes();
  }

  /** Starts the next wave as soon as all enemies of the last one have met their heroes. */
  update(): void {
    if (!this.isOn || this.walking) return;
    const free = [...this.team.running.keys()].filter(place => !this.all.get(place)!.isShown);
    const comers = pickRandom(this.enemyIds, Math.random() * 100 < pairPercent ? 2 : 1);
    for (const [index, place] of pickRandom(free, comers.length).entries()) this.send(comers[index], place);
  }

  private send(monsterRefId: number, place: number): void {
    const enemy = this.all.get(place)!;
    const time = minWalkTime + Math.random() * (maxWalkTime - minWalkTime);
    this.walking++;
    enemy.resetAni(monsterRefId);
    enemy.playEnemMoveToBasePos(time);
    this.tools.addDelay(time - hitDelay, () => this.team.running.get(place)?.playRunAtk(enemy), this);
  }

  /** Plays the hit and death of an enemy that has arrived. */
  showDieEffByPos(unitId: string): void {
    const place = Number(unitId.slice(idStart.length));
    const enemy = this.all.get(place)!;
    const hero = this.team.running.get(place);
    this.walking--;
    if (hero) void this.effects.playHit(hero);
    enemy.fall(() => this.effects.playDeath(enemy));
    const { x, y } = enemy.view.armyHeroCom.localToGlobal(0, chest);
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_ENEMY_DIE, [x, y]);
  }
}
