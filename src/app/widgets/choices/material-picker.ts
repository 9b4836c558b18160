import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** A kind of pieces that can be consumed: heroes, runes, gems, ornaments. */
export interface MaterialKind<Piece> {
  idOf(piece: Piece): Int64;
  /** Name that identifies the piece for the player: "3星攻击玉佩+5". */
  nameOf(piece: Piece): string;
  /** Reason why the piece can't be consumed now, such as "武将已锁定". */
  obstacle?(piece: Piece): string | undefined;
  /** Comparator: the least valuable piece comes first. */
  order(left: Piece, right: Piece): number;
}

interface MaterialOptions<Piece> {
  /** Returns all suitable pieces, in display order. */
  candidates(): readonly Piece[];
  /** Maximum number of picks. With 1, a new pick replaces the old one. Default: unlimited. */
  max?: number;
  /** Returns the reason why a piece can't be combined with those that are picked, such as "只能选取同品质宝石". */
  conflict?(piece: Piece, picked: readonly Piece[]): string | undefined;
  /** Called instead of showing the obstacle when the player taps on a piece that has one, for example to unlock it. */
  onObstacle?(piece: Piece): unknown;
  /** Whether the piece is too good for `fill`. The player can still pick it himself. */
  isTooGood?(piece: Piece): boolean;
}

/**
 * Lets the player pick pieces to consume, for upgrades and recipes. `MaterialKind` describes the kind of pieces once,
 * each screen adds its own options:
 *
 * ```ts
 * const picker = new MaterialPicker(gemMaterials, {
 *   candidates: () => ModelGem.Gems.filter(({ canCompose }) => canCompose),
 *   max: ModelGem.gemComposNum,
 * });
 * picker.showIn(com.tm('list', List), this.showGem, this.showCount);
 * com.tm('btn_one_add').setClick(() => picker.fill());
 * com.tm('btn_compose').setClick(() => askBeforeLoss(gemMaterials, picker.picked, () => this.send(picker.ids)));
 * ```
 *
 * - Picks are stored by unique ids. Pieces that were sold, worn or locked meanwhile are no longer picked.
 * - `filter` limits the displayed pieces and those that `fill` picks. Other picks stay.
 * - `fill` picks the least valuable pieces. It skips those with an obstacle and those that are too good.
 * - The rows of the list need the controller 选中. A tap on a piece that can't be picked shows the reason.
 * - `MaterialChoice` is a window with a picker, `askBeforeLoss` asks for confirmation.
 */
export class MaterialPicker<Piece> {
  /** The player's filter. */
  filter: ((piece: Piece) => boolean) | undefined;

  /** Ids in the order in which they were picked. */
  private chosen: readonly Int64[];
  private list: List | undefined;

  constructor(
    private readonly kind: MaterialKind<Piece>,
    private readonly options: MaterialOptions<Piece>,
    chosen: readonly Int64[] = [],
  ) {
    this.chosen = chosen;
  }

  get max(): number {
    return this.options.max ?? Number.POSITIVE_INFINITY;
  }

  get offered(): readonly Piece[] {
    const candidates = this.options.candidates();
    return this.filter ? candidates.filter(this.filter) : candidates;
  }

  get picked(): readonly Piece[] {
    const { chosen, kind } = this;
    if (!chosen.length) return [];
    const pieces = this.options.candidates().filter(piece => chosen.includes(kind.idOf(piece)));
    const byId = new Map(pieces.map(piece => [kind.idOf(piece), piece]));
    return chosen.flatMap(id => byId.get(id) ?? []).filter(piece => !this.obstacle(piece));
  }

  get ids(): Int64[] {
    return this.picked.map(piece => this.kind.idOf(piece));
  }

  obstacle(piece: Piece): string | undefined {
    return this.kind.obstacle?.(piece);
  }

  // ---- Picking

  /** Picks a piece, or removes it from the picks. Returns the reason if it can't be picked. */
  toggle(piece: Piece): string | undefined {
    const { ids, picked, max } = this;
    const id = this.kind.idOf(piece);
    if (ids.includes(id)) {
      this.chosen = ids.filter(each => each !== id);
      return undefined;
    }
    const refusal = this.obstacle(piece) ?? this.options.conflict?.(piece, picked);
    if (refusal) return refusal;
    if (max !== 1 && picked.length >= max) return '选择数量已达上限';
    this.chosen = max === 1 ? [id] : [...ids, id];
    return undefined;
  }

  /** All pieces that `fill` may pick, the least valuable first. */
  get spare(): Piece[] {
    const { kind, options } = this;
    return this.offered
      .filter(piece => !this.obstacle(piece) && !options.isTooGood?.(piece))
      .sort((left, right) => kind.order(left, right));
  }

  /**
   * Replaces the picks by as many pieces as possible, or until `isEnough` returns true.
   *
   * @param spare - pieces to choose from. Default: all that `fill` may pick
   */
  fill(isEnough: (picked: readonly Piece[]) => boolean = () => false, spare = this.spare): void {
    const picked: Piece[] = [];
    for (const piece of spare) {
      if (picked.length >= this.max || isEnough(picked)) break;
      if (!this.options.conflict?.(piece, picked)) picked.push(piece);
    }
    this.chosen = picked.map(piece => this.kind.idOf(piece));
  }

  clear(): void {
    this.chosen = [];
  }

  // ---- List

  /**
   * Shows the pieces in a list where the player can pick them.
   *
   * @param onChange - called after each tap that has changed the picks
   */
  showIn(list: List, showPiece: (row: Component, piece: Piece) => void, onChange: () => void): void {
    this.list = list;
    list.initVirtualList(
      this,
      (_index, row: Component, piece: Piece) => {
        row.setSelectedPage('选中', this.ids.includes(this.kind.idOf(piece)));
        showPiece(row, piece);
      },
      (_index, _row, piece) => {
        DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
        if (this.options.onObstacle && this.obstacle(piece)) {
          this.options.onObstacle(piece);
          return;
        }
        const refusal = this.toggle(piece);
        if (refusal) {
          DI.showTipFW(refusal);
          return;
        }
        list.refreshVirtualList();
        onChange();
      },
    );
    this.refresh();
  }

  /** Updates the list. */
  refresh(): void {
    this.list?.update(this.offered);
  }
}
