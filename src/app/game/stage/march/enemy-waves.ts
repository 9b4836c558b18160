import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { EntityMgr } from '#framework/ecs/entity-mgr';
import { ToolSet } from '#framework/tool-set';
import { Component } from '#platform/ui/component';
import { BattleOnHookEnemyECSEntity } from './battle-on-hook-enemy-ecs-entity';
import { blowTime } from './battle-on-hook-hero-ecs-entity';
import { drawn } from './drawn';
import type { Scene } from './landscape';
import type { MarchEffects } from './march-effects';
import { membersOf, type OwnTeam, places } from './own-team';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Where on the display an enemy has fallen: what he carried flies up from there. */
    [DIEventType.STAGE_ENEMY_DIE]: [point: readonly [x: number, y: number]];
  }
}

const idStart = 'autoEnemy';
/** How many kinds of enemies a land has at a time. */
const kinds = 5;
/** Of a hundred waves so many have two enemies. */
const pairs = 40;
const shortestWalk = 2000;
const maxWalk = 2500;
/** Enemies are drawn from others after so many levels of the player. */
const levelsInBand = 10;
/** Where a body's middle is, seen from the feet. */
const chest = -60;

interface WaveOptions {
  /** Holds the places of the enemies. */
  slots: Component;
  entities: EntityMgr;
  team: OwnTeam;
  effects: MarchEffects;
}

/** Enemies who run into the marching team, one or two at a time, each towards a hero of his own. */
export class EnemyWaves {
  private readonly team: OwnTeam;
  private readonly effects: MarchEffects;
  private readonly all: ReadonlyMap<number, BattleOnHookEnemyECSEntity>;
  private readonly tools = ToolSet.createToolSet();
  /** Who comes in this land. */
  private cast: readonly number[] = [];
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

  /** Takes others for enemies: those of a land, as strong as the player. Nobody meets himself. */
  recruit({ modelIds }: Scene): void {
    const level = DI.CacheMgr.getCmdPlayer()?.level ?? 0;
    const candidates =
      modelIds?.[Math.floor(level / levelsInBand)] ??
      modelIds?.at(-1) ??
      DI.Ref.RefMgrmonsterRef.getRefAll().map(({ refId }) => refId);
    const own = new Set([...membersOf(FormationType.main).values()].map(hero => hero?.monsterRefId));
    this.cast = drawn(
      candidates.filter(refId => !own.has(refId)),
      kinds,
    );
    SoldierAni.removeBattleSoldierRes();
  }

  /** The next wave comes as soon as everybody of the last one has met his hero. */
  update(): void {
    if (!this.isOn || this.walking) return;
    const free = [...this.team.running.keys()].filter(place => !this.all.get(place)!.isShown);
    const comers = drawn(this.cast, Math.random() * 100 < pairs ? 2 : 1);
    for (const [index, place] of drawn(free, comers.length).entries()) this.send(comers[index], place);
  }

  private send(monsterRefId: number, place: number): void {
    const enemy = this.all.get(place)!;
    const time = shortestWalk + Math.random() * (maxWalk - shortestWalk);
    this.walking++;
    enemy.resetAni(monsterRefId);
    enemy.playEnemMoveToBasePos(time);
    this.tools.addDelay(time - blowTime, () => this.team.running.get(place)?.playRunAtk(enemy), this);
  }

  /** Cuts down the enemy who has arrived. */
  showDieEffByPos(unitId: string): void {
    const place = Number(unitId.slice(idStart.length));
    const enemy = this.all.get(place)!;
    const hero = this.team.running.get(place);
    this.walking--;
    if (hero) void this.effects.playBlow(hero);
    enemy.fall(() => this.effects.playDeath(enemy));
    const { x, y } = enemy.view.armyHeroCom.localToGlobal(0, chest);
    DI.DIEvent.dispatchEvent(DIEventType.STAGE_ENEMY_DIE, [x, y]);
  }
}
