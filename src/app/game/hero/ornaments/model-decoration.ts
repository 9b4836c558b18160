import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdDecorationVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import { bonusSources } from '#app/utils/attributes/fight-power-utils';
import { DelayUtil } from '#framework/delay-util';
import type { Int64 } from '#framework/proto/int64';
import { summedEffects } from '../gear/gear-gain';
import { onePerRecord } from '../gear/one-per-record';
import { Decoration } from './decoration';
import {
  baseEffects,
  type RefinedEffect,
  refinedEffects,
  type SuitSummary,
  suitsAmong,
} from './ornament-effects';
import { OrnamentRequests } from './ornament-requests';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player's ornaments have changed, or a hero wears other ones. */
    [DIEventType.DECORATION_LIST]: [ornaments: readonly Decoration[]];
  }
}

/** An ornament by unique id, or by a record that may belong to another player. */
type Source = Int64 | CmdDecorationVO | null | undefined;

/** Effects by attribute type. */
type ByAttribute<Effect> = Readonly<Record<number, Effect>>;

const { rows } = bonusSources;

/**
 * The player's ornaments, their attributes and the requests for them.
 *
 * ```ts
 * const { ModelDecoration } = DI.ModelMgr;
 * const unworn = ModelDecoration.Decorations.filter(({ hadPutOn }) => !hadPutOn);
 * ModelDecoration.CmdDecorationUpOrDownReqMsg(hero.monsterUniqueId, unworn[0].uniqueId);
 * ```
 */
export class ModelDecoration extends modelOf({ requests: OrnamentRequests }) {
  declare static readonly instance: ModelDecoration;

  override readonly tables = [
    'decorationRef',
    'decorationConfigRef',
    'decorationIntensifyRef',
    'decorationRefineRef',
    'decorationStarRef',
    'decorationSuitRef',
  ] as const;

  /** Stars and qualities that the player last selected in the workshop. */
  chooseStarList: number[] | undefined;
  chooseQualityList: number[] | undefined;

  /** Cached sorted list; `undefined` after a change. */
  private list: readonly Decoration[] | undefined;
  private readonly pieceOf = onePerRecord(Decoration);

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.list = undefined;
    this.listen(DI.CacheMgr.changed, 'CmdDecorationVO', () => {
      this.list = undefined;
      DelayUtil.addDelayCallFunc(this.notifyChange, 'notifyChange', this);
    });
  }

  private notifyChange(): void {
    DI.DIEvent.dispatchEvent(DIEventType.DECORATION_LIST, this.Decorations);
  }

  // ---- The player's ornaments

  /** Equipped ornaments first, then the best. */
  get Decorations(): readonly Decoration[] {
    this.list ??= DI.CacheMgr.getTlCmdDecorationVO()
      .filter(isKnown)
      .map(record => this.pieceOf(record))
      .sort(this.sort);
    return this.list;
  }

  getDecorationVo(uniqueId: Int64): Decoration | undefined {
    const record = DI.CacheMgr.getCmdDecorationVO(uniqueId);
    return record && isKnown(record) ? this.pieceOf(record) : undefined;
  }

  readonly sort = (left: Decoration, right: Decoration): number => {
    const [a, b] = [left.decorationRef, right.decorationRef];
    return (
      Number(right.hadPutOn) - Number(left.hadPutOn) ||
      b.precious - a.precious ||
      b.quality - a.quality ||
      b.star - a.star ||
      b.refId - a.refId
    );
  };

  private find(source: Source): Decoration | undefined {
    const piece =
      typeof source === 'object' && source ? this.pieceOf(source) : this.getDecorationVo(source ?? 0);
    if (!piece) this.error('未找到服务端数据RdecorationVo', source);
    return piece;
  }

  // ---- Attributes

  /**
   * Returns the attributes of an ornament without refined ones.
   *
   * @param refId - the kind, if there is no piece
   * @param intensify - another level
   * @param star - the same ornament with another star, at level 0
   */
  getBaseProps(
    source: Source,
    refId = 0,
    intensify = 0,
    star = 0,
  ): ByAttribute<Required<AttributeEffect>> | undefined {
    const piece = source ? this.find(source) : undefined;
    if (source && !piece) return undefined;
    const own = piece?.decorationRef ?? kindOf(refId);
    const kind = own && star ? withStar(own, star) : own;
    if (!kind) {
      this.error('未找到配置RefMgrdecorationRef', refId, star);
      return undefined;
    }
    const level = star ? 0 : intensify || (piece?.data.intensify ?? 0);
    return byAttribute(summedEffects(baseEffects(rows, kind, level)));
  }

  /** Returns the refined attributes of an ornament, with its current or its next star. */
  getRandomProps(source: Source, nextStar = false): ByAttribute<RefinedEffect> | undefined {
    const piece = this.find(source);
    if (!piece) return undefined;
    const { data, decorationRef } = piece;
    return byAttribute(refinedEffects(rows, data, decorationRef, decorationRef.star + Number(nextStar)));
  }

  getSuitInfoByVOList(pieces: readonly Pick<CmdDecorationVO, 'refId'>[]): SuitSummary {
    return suitsAmong(pieces.flatMap(({ refId }) => kindOf(refId) ?? []));
  }

  /** Returns the suits that one of the player's heroes wears. */
  getSuitInfoByMonUid(heroId: Int64): SuitSummary | undefined {
    const hero = DI.CacheMgr.getCmdMonsterVO(heroId);
    return hero && this.getSuitInfoByVOList(this.wornBy(hero.decoration).map(({ data }) => data));
  }

  /** Returns the ornaments in a hero's slots. */
  wornBy(places: readonly { decorationId: Int64 }[]): Decoration[] {
    return places.flatMap(({ decorationId }) => (decorationId && this.getDecorationVo(decorationId)) || []);
  }
}

function kindOf(refId: number): RefRow<'decorationRef'> | undefined {
  return DI.Ref.RefMgrdecorationRef.getRef('refId', refId);
}

function isKnown({ refId }: CmdDecorationVO): boolean {
  return !!kindOf(refId);
}

/** Returns the row of the same ornament with another star. */
function withStar(
  { type, quality, sameRefId }: RefRow<'decorationRef'>,
  star: number,
): RefRow<'decorationRef'> | undefined {
  const columns = ['type', 'quality', 'sameRefId', 'star'] as const;
  return DI.Ref.RefMgrdecorationRef.getRef(columns, type, quality, sameRefId, star);
}

function byAttribute<Effect extends AttributeEffect>(effects: readonly Effect[]): ByAttribute<Effect> {
  return Object.fromEntries(effects.map(effect => [effect.type, effect]));
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelDecoration: ModelDecoration;
  }
}
