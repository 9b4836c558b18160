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
    /** A vice general has joined a hero. */
    [DIEventType.ASSISTANTMONSTER_PutOn]: [];
    [DIEventType.ASSISTANTMONSTER_LEVELUP]: [];
  }
}

/**
 * The vice generals whom the player has, and what they are good for.
 *
 * ```ts
 * const { ModelAssistantMonster } = DI.ModelMgr;
 * const general = ModelAssistantMonster.getAssistantMonsterVo(hero.assistantMonsterUniqueId);
 * ```
 */
export class ModelAssistantMonster extends ModelBehavior {
  declare static readonly instance: ModelAssistantMonster;

  override readonly tables = [
    'assistantMonsterRef',
    'assistantMonsterMessageRef',
    'assistantMonsterLevelRef',
    'assistantMonsterConfigRef',
  ] as const;

  private readonly generalOf = onePerRecord(AssistantMonster);

  get tlAssistantMonster(): AssistantMonster[] {
    return DI.CacheMgr.getTlCmdAssistantMonsterVO()
      .filter(({ assistantMonsterRefId: id }) => DI.Ref.RefMgrassistantMonsterRef.getRef('refId', id))
      .map(record => this.generalOf(record));
  }

  getAssistantMonsterVo(uniqueId: Int64): AssistantMonster | undefined {
    const record = DI.CacheMgr.getCmdAssistantMonsterVO(uniqueId);
    return record && this.generalOf(record);
  }

  /** For `sort`: the best first. */
  readonly sort = (left: AssistantMonster, right: AssistantMonster): number =>
    right.quality - left.quality || right.level - left.level || left.refId - right.refId;

  readonly setting = settingsOf('assistantMonsterConfigRef');

  // ---- What one of them gives at a level

  getProps(refId: number, level: number): readonly AttributeEffect[] {
    return rowOf(refId, level)?.effect ?? [];
  }

  /** Empty as long as he has learnt nothing. */
  getSkillDesc(refId: number, level: number): string {
    return rowOf(refId, level)?.skillDesc ?? '';
  }

  // ---- Requests. They give nothing when the server refuses.

  async CmdAssistantMonsterBattleReqMsg(
    monsterUniqueId: Int64,
    assistantMonsterUniqueId: Int64,
  ): Promise<true | undefined> {
    const request = new RequestAssistantMonsterBattle({ assistantMonsterUniqueId, monsterUniqueId });
    if (!(await DI.Net.send(request))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.ASSISTANTMONSTER_PutOn);
    return true;
  }

  async CmdAssistantMonsterUnBattleReqMsg(assistantMonsterUniqueId: Int64): Promise<true | undefined> {
    return (await DI.Net.send(new RequestAssistantMonsterUnBattle({ assistantMonsterUniqueId }))) && true;
  }

  /** @param fodder - others of his name, who are used up */
  async cmdAssistantMonsterLevelUpReqMsg(
    assistantMonsterUniqueId: Int64,
    fodder: readonly Int64[],
  ): Promise<true | undefined> {
    const request = { assistantMonsterUniqueId, costAssistantMonsterUniqueId: [...fodder] };
    if (!(await DI.Net.send(new RequestAssistantMonsterLevelUp(request)))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.ASSISTANTMONSTER_LEVELUP);
    return true;
  }
}

function rowOf(refId: number, level: number): RefRow<'assistantMonsterMessageRef'> | undefined {
  return DI.Ref.RefMgrassistantMonsterMessageRef.getRef(['refId', 'level'], refId, level);
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelAssistantMonster: ModelAssistantMonster;
  }
}
