/*
 * Turns the cached rune records into sorted `Rune` objects and serves them to the screens, along
 * with titles, values and icons of attributes. The list is built on first use and kept until a
 * `CmdRuneVO` record changes. Such a change drops the list at once and announces `RUNE_LIST` a
 * little later, with the rebuilt list as payload. Lookups by id go through the same list, so they
 * give the same objects until the next change.
 */
import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { Rune, runeAttribute } from './rune';
import { RuneRequests } from './rune-requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's runes have changed. */
    [DIEventType.RUNE_LIST]: [runes: readonly Rune[]];
  }
}

/**
 * The player's runes and the requests for them.
 *
 * ```ts
 * const { ModelRune } = DI.ModelMgr;
 * const unworn = ModelRune.Runes.filter(({ hadPutOn }) => !hadPutOn);
 * ```
 */
export class ModelRune extends modelOf({ requests: RuneRequests }) {
  declare static readonly instance: ModelRune;

  override readonly tables = [
    'runeRef',
    'runeComposeRef',
    'runeSkillRef',
    'runePropertyRef',
    'runeLevelUpRef',
  ] as const;

  /** Cached sorted list; `undefined` after a change. */
  private list: readonly Rune[] | undefined;

  /**
   * Drops a list that may have been built before entering the game, then starts listening for
   * changes.
   */
  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.list = undefined;
    this.listen(DI.CacheMgr.changed, 'CmdRuneVO', () => {
      // Cleared right away although the event is deferred, so whoever reads `Runes` in between
      // already gets the new state.
      this.list = undefined;
      DelayUtil.addDelayCallFunc(this.notifyChange, 'notifyChange', this);
    });
  }

  private notifyChange(): void {
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_LIST, this.Runes);
  }

  /** Equipped runes grouped by hero, then the others, best first. */
  get Runes(): readonly Rune[] {
    // `map` makes a new array, so sorting in place doesn't touch the cache's own list.
    this.list ??= DI.CacheMgr.getTlCmdRuneVO()
      .map(record => new Rune(record))
      .sort(this.sort);
    return this.list;
  }

  /**
   * Returns `undefined` for an id that isn't among the player's runes, such as that of another
   * player's rune. Objects found earlier go stale after a change, so keep the id and look it up
   * again.
   */
  getRuneVo(runeUniqueId: Int64): Rune | undefined {
    return this.Runes.find(rune => rune.runeUniqueId === runeUniqueId);
  }

  /**
   * Each line decides only if those before it gave 0. The unique id comes last as a tie-breaker,
   * which keeps equal runes in a fixed order.
   */
  readonly sort = (left: Rune, right: Rune): number =>
    descending(left.monsterUniqueId, right.monsterUniqueId) ||
    right.order - left.order ||
    right.score - left.score ||
    descending(left.runeUniqueId, right.runeUniqueId);

  // ---- Texts and icons of attributes

  getPropTitle(refId: number): string {
    // Only the first effect of an attribute supplies title, value and icon.
    const type = runeAttribute(refId)?.effect[0].type;
    return type ? `${FW.G_W(GameConsts.getAttrName(type))}:` : '';
  }

  getPropValue(refId: number): string {
    const row = runeAttribute(refId);
    return row ? GameConsts.getAttrValue(row.effect[0], 2, true) : '';
  }

  getPropIcon(refId: number): string {
    const type = runeAttribute(refId)?.effect[0].type;
    return type ? GameConsts.getAttrIcon(type) : '';
  }
}

/** Compares ids, which may be too large to subtract. */
function descending(left: Int64, right: Int64): number {
  // Follows the convention of `sort`: for 5 and 3 it gives 0 - 1 = -1, so the larger id comes
  // first, and equal ids give 0.
  return Number(right > left) - Number(right < left);
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelRune: ModelRune;
  }
}
