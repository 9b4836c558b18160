/*
 * Gives screens access to the player's vice generals, to their attributes and skills by level, and
 * to the requests that assign, remove and upgrade them. Reads go to the cache and the reference
 * tables on each call, so the model keeps no list of its own. A request waits for the server
 * first; after an accepted assignment or upgrade an event tells the listeners, and the caller gets
 * `true`.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import {
  RequestAssistantMonsterBattle,
  RequestAssistantMonsterLevelUp,
  RequestAssistantMonsterUnBattle,
} from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import type { Int64 } from '#framework/proto/int64';
import { onePerRecord } from '../gear/one-per-record';
import { AssistantMonster } from './assistant-monster';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A vice general was assigned to a hero. */
    [DIEventType.ASSISTANTMONSTER_PutOn]: [];
    /**
     * Sent after the server accepted an upgrade. It carries no payload, so listeners have to read
     * the new level themselves.
     */
    [DIEventType.ASSISTANTMONSTER_LEVELUP]: [];
  }
}

/**
 * The player's vice generals and the requests for them.
 *
 * ```ts
 * const { ModelAssistantMonster } = DI.ModelMgr;
 * const general = ModelAssistantMonster.getAssistantMonsterVo(hero.assistantMonsterUniqueId);
 * ```
 */
export class ModelAssistantMonster extends ModelBehavior {
  /**
   * `declare` gives the inherited member a narrower type without creating a field that would hide
   * it.
   */
  declare static readonly instance: ModelAssistantMonster;

  override readonly tables = [
    'assistantMonsterRef',
    'assistantMonsterMessageRef',
    'assistantMonsterLevelRef',
    'assistantMonsterConfigRef',
  ] as const;

  private readonly generalOf = onePerRecord(AssistantMonster);

  /**
   * Builds a new array on each access, so callers may sort the result. Records without a reference
   * row are left out, because `quality` and `type` read that row.
   */
  get tlAssistantMonster(): AssistantMonster[] {
    return DI.CacheMgr.getTlCmdAssistantMonsterVO()
      .filter(({ assistantMonsterRefId: id }) => DI.Ref.RefMgrassistantMonsterRef.getRef('refId', id))
      .map(record => this.generalOf(record));
  }

  /**
   * An id without a record, such as that of a hero with no vice general, gives `undefined` instead
   * of a wrapper.
   */
  getAssistantMonsterVo(uniqueId: Int64): AssistantMonster | undefined {
    const record = DI.CacheMgr.getCmdAssistantMonsterVO(uniqueId);
    return record && this.generalOf(record);
  }

  /** Comparator for `sort`: best first. */
  readonly sort = (left: AssistantMonster, right: AssistantMonster): number =>
    right.quality - left.quality || right.level - left.level || left.refId - right.refId;

  readonly setting = settingsOf('assistantMonsterConfigRef');

  // ---- Attributes and skill by level

  getProps(refId: number, level: number): readonly AttributeEffect[] {
    // A level without a row yields an empty list. `showGains` depends on this when it asks for the
    // level after the last one: it then shows no gain.
    return rowOf(refId, level)?.effect ?? [];
  }

  /** Returns an empty text if there is no skill at this level. */
  getSkillDesc(refId: number, level: number): string {
    // `showSkill` replaces the empty text with a hint on how to get a skill.
    return rowOf(refId, level)?.skillDesc ?? '';
  }

  // ---- Requests. They resolve to `undefined` if the server refuses.

  async CmdAssistantMonsterBattleReqMsg(
    monsterUniqueId: Int64,
    assistantMonsterUniqueId: Int64,
  ): Promise<true | undefined> {
    const request = new RequestAssistantMonsterBattle({ assistantMonsterUniqueId, monsterUniqueId });
    // Leaves before the event, so listeners hear of accepted assignments and not of refused ones.
    if (!(await DI.Net.send(request))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.ASSISTANTMONSTER_PutOn);
    return true;
  }

  /**
   * Dispatches no event, unlike the other two requests; callers have the result to go by. `&&
   * true` hides the server's answer behind a plain `true`.
   */
  async CmdAssistantMonsterUnBattleReqMsg(assistantMonsterUniqueId: Int64): Promise<true | undefined> {
    return (await DI.Net.send(new RequestAssistantMonsterUnBattle({ assistantMonsterUniqueId }))) && true;
  }

  /** @param fodder - vice generals of the same kind to consume */
  async cmdAssistantMonsterLevelUpReqMsg(
    assistantMonsterUniqueId: Int64,
    fodder: readonly Int64[],
  ): Promise<true | undefined> {
    // Copies the ids so that the request does not share an array with the caller.
    const request = { assistantMonsterUniqueId, costAssistantMonsterUniqueId: [...fodder] };
    if (!(await DI.Net.send(new RequestAssistantMonsterLevelUp(request)))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.ASSISTANTMONSTER_LEVELUP);
    return true;
  }
}

/**
 * The values must follow the order of the key columns: kind 2_000_001 at level 2 is looked up as
 * `refId`, then `level`.
 */
function rowOf(refId: number, level: number): RefRow<'assistantMonsterMessageRef'> | undefined {
  return DI.Ref.RefMgrassistantMonsterMessageRef.getRef(['refId', 'level'], refId, level);
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelAssistantMonster: ModelAssistantMonster;
  }
}
