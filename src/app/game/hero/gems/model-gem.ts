import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { DelayUtil } from '#framework/delay-util';
import type { Int64 } from '#framework/proto/int64';
import { onePerRecord } from '../gear/one-per-record';
import { Gem } from './gem';
import { GemRequests } from './gem-requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player has other gems, or somebody wears something else. */
    [DIEventType.GEM_LIST]: [];
  }
}

/** A family of gems, which has a tab of its own. */
interface GemFamily {
  /** The `gemstoneType` of its gems. */
  refId: number;
  name: string;
}

/**
 * Knows the player's gems and what heroes can have of them, and asks the server for all that is done with them.
 *
 * ```ts
 * const { ModelGem } = DI.ModelMgr;
 * const unworn = ModelGem.Gems.filter(({ hadPutOn }) => !hadPutOn);
 * ```
 */
export class ModelGem extends modelOf({ requests: GemRequests }) {
  declare static readonly instance: ModelGem;

  override readonly tables = [
    'gemstoneRef',
    'gemstoneSystemRef',
    'gemstoneAttributeRef',
    'gemstoneConditionRef',
    'gemstoneConfigRef',
  ] as const;
  readonly setting = settingsOf('gemstoneConfigRef');

  private readonly gemOf = onePerRecord(Gem);

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    const tell = () => DelayUtil.addDelayCallFunc(this.tellOfChange, 'tellOfChange', this);
    this.listen(DI.CacheMgr.changed, 'CmdGemstoneVO', tell);
  }

  private tellOfChange(): void {
    DI.DIEvent.dispatchEvent(DIEventType.GEM_LIST);
  }

  // ---- The player's gems

  get Gems(): Gem[] {
    return DI.CacheMgr.getTlCmdGemstoneVO().map(record => this.gemOf(record));
  }

  getGemVo(uniqueId: Int64): Gem | undefined {
    const record = DI.CacheMgr.getCmdGemstoneVO(uniqueId);
    return record && this.gemOf(record);
  }

  /** For `sort`: the best gems first. */
  readonly sort = (left: Gem, right: Gem): number =>
    right.gemstoneRef.level - left.gemstoneRef.level || left.gemRefId - right.gemRefId;

  // ---- What there is to know about gems

  getGemAllTypeRef(): readonly GemFamily[] {
    const names = new Map(
      DI.Ref.RefMgrgemstoneRef.getRefAll().map(row => [row.gemstoneType, row.gemstoneName]),
    );
    return [...names].map(([refId, name]) => ({ refId, name }));
  }

  /** What a level of a hero's mount costs and gives. */
  getGemstoneSystemRefByMvo(
    { monsterRefId }: CmdMonsterVO,
    level: number,
  ): RefRow<'gemstoneSystemRef'> | undefined {
    const job = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.type;
    return DI.Ref.RefMgrgemstoneSystemRef.getRef(['type', 'level'], job, level);
  }

  // ---- Making better ones

  /** How many gems make one of the next level. */
  get gemComposNum(): number {
    return this.setting('composeNumber');
  }

  /** As many gems of one kind as that takes, the lowest first; none when there are too few of each. */
  get gemComposeList(): Gem[] {
    const gems = this.Gems.filter(({ canCompose }) => canCompose).sort((left, right) =>
      this.sort(right, left),
    );
    const kinds = [...new Set(gems.map(({ gemRefId }) => gemRefId))];
    const alike = kinds.map(refId => gems.filter(({ gemRefId }) => gemRefId === refId));
    return alike.find(({ length }) => length >= this.gemComposNum) ?? [];
  }

  /** What making a better one costs, by the level of the gems. */
  get gemComposeCost(): Readonly<Record<number, readonly Goods[]>> {
    return this.setting('composeCost');
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGem: ModelGem;
  }
}
