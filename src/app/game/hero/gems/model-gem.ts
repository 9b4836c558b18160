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
    /** The player's gems have changed, or a hero wears other ones. */
    [DIEventType.GEM_LIST]: [];
  }
}

/** A family of gems, with a tab of its own. */
interface GemFamily {
  /** `gemstoneType` of its gems. */
  refId: number;
  name: string;
}

/**
 * The player's gems, their settings and the requests for them.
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
    const tell = () => DelayUtil.addDelayCallFunc(this.notifyChange, 'notifyChange', this);
    this.listen(DI.CacheMgr.changed, 'CmdGemstoneVO', tell);
  }

  private notifyChange(): void {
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

  /** Comparator for `sort`: best gems first. */
  readonly sort = (left: Gem, right: Gem): number =>
    right.gemstoneRef.level - left.gemstoneRef.level || left.gemRefId - right.gemRefId;

  // ---- Reference data

  getGemAllTypeRef(): readonly GemFamily[] {
    const names = new Map(
      DI.Ref.RefMgrgemstoneRef.getRefAll().map(row => [row.gemstoneType, row.gemstoneName]),
    );
    return [...names].map(([refId, name]) => ({ refId, name }));
  }

  /** Returns the costs and attributes of a level of the hero's gem mount. */
  getGemstoneSystemRefByMvo(
    { monsterRefId }: CmdMonsterVO,
    level: number,
  ): RefRow<'gemstoneSystemRef'> | undefined {
    const job = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.type;
    return DI.Ref.RefMgrgemstoneSystemRef.getRef(['type', 'level'], job, level);
  }

  // ---- Fusing

  /** Number of gems that fuse into one. */
  get gemComposNum(): number {
    return this.setting('composeNumber');
  }

  /** Returns enough gems of one kind to fuse, lowest level first, or an empty list if there are too few. */
  get gemComposeList(): Gem[] {
    const gems = this.Gems.filter(({ canCompose }) => canCompose).sort((left, right) =>
      this.sort(right, left),
    );
    const kinds = [...new Set(gems.map(({ gemRefId }) => gemRefId))];
    const alike = kinds.map(refId => gems.filter(({ gemRefId }) => gemRefId === refId));
    return alike.find(({ length }) => length >= this.gemComposNum) ?? [];
  }

  /** Costs of fusing by the level of the gems. */
  get gemComposeCost(): Readonly<Record<number, readonly Goods[]>> {
    return this.setting('composeCost');
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGem: ModelGem;
  }
}
