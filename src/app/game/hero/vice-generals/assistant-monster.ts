/*
 * Wraps a server record and reads it anew on each access, so a wrapper stays current when its
 * record is changed in place. Values that belong to the kind rather than the copy come from the
 * reference row found by `refId`.
 */
import { DI } from '#app/controller/di';
import type { CmdAssistantMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';

/** A vice general of the player. */
export class AssistantMonster {
  static readonly __cname = 'AssistantMonster';

  constructor(readonly vo: CmdAssistantMonsterVO) {}

  get uniqueId(): Int64 {
    return this.vo.assistantMonsterUniqueId;
  }

  get refId(): number {
    return this.vo.assistantMonsterRefId;
  }

  get level(): number {
    return this.vo.level;
  }

  get new(): boolean {
    return this.vo.new;
  }

  /** Whether the vice general is assigned to a hero. */
  get hadPutOn(): boolean {
    return !!this.vo.monsterUniqueId;
  }

  /**
   * The assertion relies on the row being there; `tlAssistantMonster` leaves out records without
   * one.
   */
  get assistantMonsterRef(): RefRow<'assistantMonsterRef'> {
    return DI.Ref.RefMgrassistantMonsterRef.getRef('refId', this.refId)!;
  }

  /**
   * A row without `order` counts as quality 1.
   */
  get quality(): number {
    return this.assistantMonsterRef.order ?? 1;
  }

  get type(): number {
    return this.assistantMonsterRef.type;
  }
}
